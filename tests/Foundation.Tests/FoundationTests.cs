/*
 * Checks the foundation library: helpers for numbers, lists, text and colours, stored preferences,
 * the heap, the priority list, undoable commands, animations and scene singletons. xUnit builds a
 * new instance of the class for each test, so every test gets its own bare game run and disposes
 * it afterwards. Most tests only compare results. Those on animation and the singleton also
 * advance the run, because what they check happens over frames. The small nested types at the end
 * are what the library calls back into, and they record what they were told.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Foundation.Tests;

public sealed class FoundationTests : IDisposable
{
    readonly GameRun _game = GameRun.Bare();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Numbers()
    {
        // A half goes to the even neighbour, so 2.5 becomes 2 but 3.5 becomes 4.
        Assert.Equal([2, 4, -2, 0], new[] { 2.5f, 3.5f, -2.5f, 0.5f }.Select(FloatExtensions.ToIntRound));
        // A power of two stays as it is, zero stays zero, and -5 gives the same 8 as 5.
        Assert.Equal([0, 1, 8, 8, 16, 8], new[] { 0, 1, 5, 8, 9, -5 }.Select(IntExtensions.NextPowerOfTwo));
        // A negative exponent counts as zero and gives 1. Two to the power of int.MaxValue
        // overflows to 0, as the single set bit is shifted out, while -1 stays -1 because that
        // exponent is odd.
        Assert.Equal([1, 1, -27, 1024, 0, -1], new[] { (5, -1), (5, 0), (-3, 3), (2, 10), (2, int.MaxValue), (-1, int.MaxValue) }.Select(p => p.Item1.Pow(p.Item2)));
        // 1000 is already told in KB, as 1000 / 1024 = 0.9765625, though it is less than one whole
        // KB. A negative size keeps its sign and is scaled like a positive one.
        Assert.Equal(["512 bytes", "2 KB", "0.9765625 KB", "1 MB", "-2 KB"], new[] { 512, 2048, 1000, 1048576, -2048 }.Select(IntExtensions.BytesToHumanReadable));
        // Hours don't roll over into days: 360000 seconds are 100 hours.
        Assert.Equal(["01:02:05", "100:00:00"], new[] { 3725, 360000 }.Select(IntExtensions.SecondsToHumanReadable));
        // 7 / 2 = 3.5 rounds to 4 steps and gives 8, while 5 / 2 = 2.5 rounds to the even 2 and
        // gives 4. A step of zero leaves the value alone instead of dividing by it.
        Assert.Equal((8f, 4f, 5f), (7f.Snap(2), 5f.Snap(2), 5f.Snap(0)));
        // Bit 9 lies outside a byte and reads as not set, although 255 has all its bits. The lower
        // bound belongs to the range.
        Assert.Equal((false, true, "00000101"), (((byte)255).IsBitSet(9), 5.IsBetween(5, 10), ((byte)5).ToBinaryString()));
        // The operators don't throw where plain C# would: dividing by zero returns the dividend,
        // and int.MinValue / -1 wraps round to itself. Otherwise the fraction is cut off, so -7 /
        // 2 is -3.
        Assert.Equal((7, int.MinValue, -3), (new IntOperator().Divide(7, 0), new IntOperator().Divide(int.MinValue, -1), OperatorMapper.GetOperator<int>()!.Divide(-7, 2)));
        Assert.Throws<NotSupportedException>(OperatorMapper.GetOperator<short>);
    }

    [Fact]
    public void Lists_are_mixed_in_their_own_ways()
    {
        int[] pair = [1, 2], three = [1, 2, 3];
        // This shuffle leaves no element where it was, so a pair has just one possible outcome.
        // Three elements have two, which is why they are checked place by place.
        ArrayExtensions.Shuffle(pair);
        Assert.Equal([2, 1], pair);
        ArrayExtensions.Shuffle(three);
        Assert.All(three, (value, index) => Assert.NotEqual(index + 1, value));
        var list = new List<int> { 1, 2 };
        // The list shuffle gives a pair back in its old order, so the two shuffles can't be
        // exchanged for each other.
        ListExtensions.Shuffle(list);
        Assert.Equal([1, 2], list);
        int[] five = [1, 2, 3, 4, 5];
        // The second number is an end that is left out, not a length: places 1 to 3 are turned
        // round and the 5 stays last.
        five.Reverse(1, 4);
        Assert.Equal([1, 4, 3, 2, 5], five);
        Assert.Throws<ArgumentOutOfRangeException>(() => Array.Empty<int>().RemoveAt(0));
    }

    [Fact]
    public void Texts()
    {
        Assert.Equal(new Vector2(1.5f, -2), "1.5f,-2".ToVector2());
        // Text with the wrong number of parts gives the default value and doesn't throw.
        Assert.Equal(default, "1,2,3".ToVector2());
        Assert.Equal(new Color(1, 0, 0, 128 / 255f), "#FF000080".ToColor());
        // In this notation a missing alpha comes out as 0, not as 1.
        Assert.Equal(new Color(1, 0.5f, 0, 0), "(1, 0.5, 0)".ToColor());
        Assert.Equal(["HelloWorldFooBar", "My New House", "Hello world", "Xml parser"],
            ["hello_world-foo bar".ToCamelCase(), "myNewHouse".ToWords(), "HelloWorld".FromCamelCase()!, "XMLParser".FromCamelCase()!]);
        // The result is an edit distance, so a lower number means more alike. "flaw" becomes
        // "lawn" by dropping the f and adding an n, and against an empty text the length of the
        // other counts.
        Assert.Equal([2, 3, 3], new[] { "flaw".Similarity("lawn"), "".Similarity("abc"), "abc".Similarity("") });
        // Seven characters pass while six and fourteen don't, and a digit may not come first.
        Assert.Equal([true, false, false, false], new[] { "a123456", "a12345", "1abcdefg", "a1234567890123" }.Select(name => name.IsValidLatinUsername()));
        Assert.Equal(0x48B0FCD76AD04747ul, "abc".CalculateHash());
        Assert.All(["", "Åse ❄ went home"], text => Assert.Equal(text, text.Compress().Decompress()));
        Assert.Equal("Åse ❄", "Åse ❄".Encrypt("frost").Decrypt("frost"));
    }

    [Fact]
    public void Preferences_of_all_kinds_come_back()
    {
        var turn = QuaternionExtensions.FromEuler(new Vector3(30, 200, 350));
        PlayerPrefsUtils.SetQuaternion("turn", turn);
        PlayerPrefsUtils.SetDateTime("date", new DateTime(2024, 3, 5, 14, 7, 9, 250));
        PlayerPrefsUtils.SetColor("colour", new Color(1, 0.5f, 0.25f));
        PlayerPrefsUtils.SetString("vector", "1,2");
        Assert.True(turn.NearlyEquals(PlayerPrefsUtils.GetQuaternion("turn"), 1e-5f));
        // Dates are kept as text with the month first and whole seconds, so the 250 milliseconds
        // are lost on the way.
        Assert.Equal("03/05/2024 14:07:09", PlayerPrefsUtils.GetString("date"));
        Assert.Equal(new DateTime(2024, 3, 5, 14, 7, 9), PlayerPrefsUtils.GetDateTime("date"));
        Assert.Equal(new Color(1, 0.5f, 0.25f), PlayerPrefsUtils.GetColor("colour"));
        // The key exists but holds two numbers where three are needed. The answer is then zero,
        // not the default handed in.
        Assert.Equal(Vector3.Zero, PlayerPrefsUtils.GetVector3("vector", Vector3.One));
        Assert.Equal(Quaternion.Identity, PlayerPrefsUtils.GetQuaternion("none"));
    }

    [Fact]
    public void Colours()
    {
        // Hue runs from 0 to 1 for the whole circle, so a third of it leads from red to green.
        Assert.Equal("#00FF00", new Color(1, 0, 0).SetHue(1 / 3f).ToHex());
        Assert.Equal("#804000", new Color(1, 0.5f, 0).SetValue(0.5f).ToHex());
        // Half the saturation lifts the lowest channel to 0.5 (80) and the middle one to 0.75
        // (BF), while the highest stays.
        Assert.Equal("#FFBF80", new Color(1, 0.5f, 0).SetSaturation(0.5f).ToHex());
        // Channels are clamped to 0 and 1 before they are written, and alpha is left out.
        Assert.Equal("#FF0080", new Color(2, -1, 0.5f, 0).ToHex());
    }

    [Fact]
    public void A_heap_gives_the_best_first()
    {
        var heap = new BinaryHeap<Item>(1, BinaryHeapSortMode.Min);
        Item[] items = [new(5), new(3), new(8), new(1), new(9), new(4)];
        heap.Insert(items, BinaryHeapBuildMode.N);
        foreach (var score in new[] { 7, 2, 6 }) heap.Insert(new Item(score));
        // A changed score doesn't move the element by itself. The heap has to be told its place,
        // and places count from 1.
        items[2].SortScore = 0;
        heap.RebuildAtIndex(Enumerable.Range(1, heap.Count).First(i => heap.GetElement(i) == items[2]));
        heap.RemoveAt(Enumerable.Range(1, heap.Count).First(i => heap.GetElement(i) == items[5]));
        Assert.Equal(0, heap.Pop()!.SortScore);
        heap.Sort(BinaryHeapSortMode.Max);
        // Left over are all scores but the 4 that was removed and the 0 that was popped. The count
        // is read once, before the first Pop shrinks the heap.
        Assert.Equal([9, 7, 6, 5, 3, 2, 1], Enumerable.Range(0, heap.Count).Select(_ => heap.Pop()!.SortScore));
        Assert.Null(heap.Pop());
    }

    [Fact]
    public void Items_stand_by_priority()
    {
        var list = new UniquePriorityList<string>();
        // The second "A" is ignored and keeps its priority of 5. Equal priorities stand in the
        // order they were added, so it comes before "C".
        foreach (var (item, priority) in new[] { ("A", 5), ("B", 1), ("C", 5), ("D", 3), ("A", 0) }) list.Add(item, priority);
        Assert.Equal(["B", "D", "A", "C"], list);
        Assert.True(list.Remove("A"));
        list.Add("A", -1);
        Assert.Equal(["A", "B", "D", "C"], list);
        Assert.Throws<InvalidOperationException>(() => { foreach (var item in list) list.Remove(item); });
    }

    [Fact]
    public void Commands_are_taken_back_and_done_again()
    {
        var (counter, invoker) = (new Counter(), new CommandInvoker());
        invoker.Execute(new Command<int>(counter, 2));
        invoker.Execute(new Command<int>(counter, 3));
        // The receiver refuses negative values, and a refused command may not enter the history.
        // Otherwise Redo would repeat the -1 and the sum would stay at 2.
        Assert.False(invoker.Execute(new Command<int>(counter, -1)));
        invoker.Undo();
        Assert.Equal(2, counter.Sum);
        invoker.Redo();
        Assert.Equal(5, counter.Sum);
        // One Undo more than there are commands must do nothing, as Pop on the counter's empty
        // stack would throw.
        for (var i = 0; i < 3; i++) invoker.Undo();
        Assert.Equal(0, counter.Sum);
    }

    [Fact]
    public void An_animation_runs_to_its_end_also_while_the_game_stands_still()
    {
        Time.Scale = 0;
        var (film, told) = (new Film(), new Told());
        var player = film.Play(told);
        _game.Run(0.5);
        // Half a second of real time has moved the player on although the scale is zero. The range
        // leaves room for the length of a frame.
        Assert.InRange(player.Time, 0.4f, 0.55f);
        _game.Run(1);
        Assert.Equal((1f, 1f, 0f), (film.Shown, told.Values[^1], told.Values[0]));
    }

    [Fact]
    public void A_singleton_of_the_scene_is_made_anew_after_its_end()
    {
        // Asking IsCreated may not create the lamp, or this check would already fail.
        Assert.False(Lamp.IsCreated);
        var lamp = Lamp.Instance;
        Assert.Same(lamp, Lamp.Instance);
        lamp.Object.Destroy();
        _game.Frame();
        Assert.False(Lamp.IsCreated);
        Assert.NotSame(lamp, Lamp.Instance);
    }

    sealed class Lamp : SceneSingleton<Lamp>;

    sealed class Item(float score) : IBinaryHeapElement
    {
        public float SortScore { get; set; } = score;
        public int HeapIndex { get; set; }
        public void RebuildHeap<T>(BinaryHeap<T> heap) where T : IBinaryHeapElement => heap.RebuildAtIndex(HeapIndex);
    }

    sealed class Counter : ICommandReceiver<int>
    {
        readonly Stack<int> _added = new();
        public int Sum => _added.Sum();

        public bool DoAction(int value)
        {
            if (value < 0) return false;
            _added.Push(value);
            return true;
        }

        public void UndoAction() => _added.Pop();
    }

    sealed class Film : IAnimation
    {
        public float Duration => 1;
        public float Shown { get; private set; }
        public void SetTime(float time) => Shown = time;
    }

    sealed class Told : IProgress<float>
    {
        public readonly List<float> Values = [];
        public void Report(float value) => Values.Add(value);
    }
}
