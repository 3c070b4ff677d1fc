using System.Reflection;
using System.Reflection.Emit;

namespace Brindlemoor.Game;

/// <summary>A field under the name by which it is stored.</summary>
sealed record StoredField(string Name, FieldInfo Field)
{
    /// <summary>What is seldom written isn't worth the time that it takes to compile a function for it.</summary>
    const int Often = 200;

    static readonly Type[] Plain = [typeof(int), typeof(double), typeof(float), typeof(bool), typeof(DateTime)];

    Delegate? _reader;
    int _reads;

    /// <summary>Reads a plain value without making an object of it, once that is worth it.</summary>
    public Delegate? Reader => _reader ??= ++_reads == Often && Plain.Contains(Field.FieldType) ? Compile() : null;

    Delegate Compile()
    {
        var owner = Field.DeclaringType!;
        var method = new DynamicMethod(Name, Field.FieldType, [typeof(object)], owner.Module, skipVisibility: true);
        var code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(owner.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, owner);
        code.Emit(OpCodes.Ldfld, Field);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate(typeof(Func<,>).MakeGenericType(typeof(object), Field.FieldType));
    }
}
