/*
 * Wraps actions as objects so that they can be done, taken back and done again. A Command joins a
 * receiver with the values for it, and CommandInvoker runs commands and moves them between two
 * stacks. The strategy and visitor interfaces at the end are separate contracts that the invoker
 * doesn't use.
 */
namespace Brindlemoor.Foundation;

/// <summary>Something that can be done and taken back. It says whether it was done.</summary>
public interface ICommand
{
    /// <summary>
    /// On false, CommandInvoker forgets the command and never undoes it, so a refused action should
    /// leave nothing changed.
    /// </summary>
    bool OnExecute();
    void OnUndo();
}

// Receivers know by themselves what to take back.
public interface ICommandReceiver { bool DoAction(); void UndoAction(); }
/// <summary>
/// UndoAction gets no value. A receiver shared by several commands is asked to undo the newest
/// first, so it needs a past state for each action done.
/// </summary>
public interface ICommandReceiver<in T> { bool DoAction(T value); void UndoAction(); }
public interface ICommandReceiver<in T0, in T1> { bool DoAction(T0 value0, T1 value1); void UndoAction(); }
public interface ICommandReceiver<in T0, in T1, in T2> { bool DoAction(T0 value0, T1 value1, T2 value2); void UndoAction(); }

public class Command(ICommandReceiver receiver) : ICommand
{
    protected ICommandReceiver Receiver { get; set; } = receiver;
    public bool OnExecute() => Receiver.DoAction();
    public void OnUndo() => Receiver.UndoAction();
}

public class Command<T>(ICommandReceiver<T> receiver, T value = default!) : ICommand
{
    /// <summary>
    /// Read when the command runs, not when it is built: a change made after an undo is what Redo
    /// will use.
    /// </summary>
    public T Value { get; set; } = value;
    protected ICommandReceiver<T> Receiver { get; set; } = receiver;
    public bool OnExecute() => Receiver.DoAction(Value);
    public void OnUndo() => Receiver.UndoAction();
}

public class Command<T0, T1>(ICommandReceiver<T0, T1> receiver, T0 value0 = default!, T1 value1 = default!) : ICommand
{
    public T0 Value0 { get; set; } = value0;
    public T1 Value1 { get; set; } = value1;
    protected ICommandReceiver<T0, T1> Receiver { get; set; } = receiver;
    public bool OnExecute() => Receiver.DoAction(Value0, Value1);
    public void OnUndo() => Receiver.UndoAction();
}

public class Command<T0, T1, T2>(ICommandReceiver<T0, T1, T2> receiver, T0 value0 = default!, T1 value1 = default!, T2 value2 = default!) : ICommand
{
    public T0 Value0 { get; set; } = value0;
    public T1 Value1 { get; set; } = value1;
    public T2 Value2 { get; set; } = value2;
    protected ICommandReceiver<T0, T1, T2> Receiver { get; set; } = receiver;
    public bool OnExecute() => Receiver.DoAction(Value0, Value1, Value2);
    public void OnUndo() => Receiver.UndoAction();
}

/// <summary>Does commands and remembers them, to take them back and do them again.</summary>
public sealed class CommandInvoker
{
    /// <summary>
    /// The newest command is on top of each stack. Undo and Redo pass commands from one to the
    /// other.
    /// </summary>
    readonly Stack<ICommand> _undo = new(), _redo = new();

    public bool Execute(ICommand command)
    {
        if (!command.OnExecute()) return false;
        _undo.Push(command);
        // What was undone belonged to a past that no longer holds. After A, B, undo and C, only A
        // and C can be undone, and B can't return.
        _redo.Clear();
        return true;
    }

    public void Undo()
    {
        if (!_undo.TryPop(out var command)) return;
        command.OnUndo();
        // Reached only if OnUndo returns; a command that throws there is on neither stack.
        _redo.Push(command);
    }

    /// <summary>
    /// Doesn't go through Execute, which would clear the commands still waiting in _redo.
    /// </summary>
    public void Redo()
    {
        if (!_redo.TryPop(out var command)) return;
        command.OnExecute();
        _undo.Push(command);
    }
}

public interface IStrategy { void OnExecute(); }
public interface IStrategy<out R> { R OnExecute(); }
public interface IStrategy<out R, in T> { R OnExecute(T value); }
public interface IStrategy<out R, in T0, in T1> { R OnExecute(T0 value0, T1 value1); }
public interface IStrategy<out R, in T0, in T1, in T2> { R OnExecute(T0 value0, T1 value1, T2 value2); }

/// <summary>
/// Bare markers let the generic visitor and visitable constrain each other without endless type
/// arguments.
/// </summary>
public interface IVisitor;
public interface IVisitor<in T> : IVisitor where T : IVisitable { void Visit(T visit); }
public interface IVisitable;
public interface IVisitable<in T> : IVisitable where T : IVisitor { void Accept(T visitor); }
