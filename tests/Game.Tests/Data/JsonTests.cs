/*
 * Pins down the exact text that the serializer writes and what it accepts when reading. A change
 * that breaks these tests would also change or reject entries that are already stored. Sample
 * gathers one member of each interesting kind, and the tests compare whole texts, including the
 * byte order mark at the start.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>The written form, which stored entries and cloud copies rely on.</summary>
public sealed class JsonTests
{
    static readonly JsonSerializer Json = new();

    /// <summary>
    /// The defaults matter: they are the expected text of the first test, and the values that stay
    /// when a member is missing from the data.
    /// </summary>
    sealed class Sample
    {
        public int Whole = 1;
        public double Number = 1;
        /// <summary>
        /// Must be written as 0.8, not with the extra digits it gets when widened to double.
        /// </summary>
        public float Single = 0.8f;
        public long Big = 1L << 40;
        public string? Text = "a\"❄";
        public StatType Member = StatType.Hungry;
        public DateTime Utc = new(2024, 3, 10, 23, 59, 59, DateTimeKind.Utc);
        public DateTime Plain = new(2024, 3, 10, 23, 59, 59);
        /// <summary>
        /// Number keys are written as a list of Key and Value pairs, whereas enum keys become the
        /// member names of an object.
        /// </summary>
        public Dictionary<int, bool> ByNumber = new() { [7] = true };
        public Dictionary<StatType, int> ByMember = new() { [StatType.Physical] = 2 };
        public List<int> List = [1, 2];
        /// <summary>
        /// Delegates, properties without a setter and internal fields are left out of the text.
        /// </summary>
        public Action? Callback = () => { };
        /// <summary>
        /// Written and read in spite of its private setter; SetAuto lets the test give it another
        /// value than the default.
        /// </summary>
        public int Auto { get; private set; } = 5;
        public int Computed => 6;
        internal int Hidden = 7;

        public void SetAuto(int value) => Auto = value;
    }

    [Fact]
    public void Everything_has_its_form()
    {
        Assert.Equal("\uFEFF{\"Whole\":1,\"Number\":1.0,\"Single\":0.8,\"Big\":1099511627776,\"Text\":\"a\\\"❄\",\"Member\":\"Hungry\","
            + "\"Utc\":\"2024-03-10T23:59:59.0000000Z\",\"Plain\":\"2024-03-10T23:59:59.0000000\",\"ByNumber\":[{\"Key\":7,\"Value\":true}],"
            + "\"ByMember\":{\"Physical\":2},\"List\":[1,2],\"Auto\":5}", Json.Serialize(new Sample()));
    }

    /// <summary>
    /// Whole numbers get a ".0". Infinity becomes 1E+308 and NaN becomes 0.0, as JSON has no form
    /// for either.
    /// </summary>
    [Theory]
    [InlineData(1e308, "1E+308")]
    [InlineData(0.1, "0.1")]
    [InlineData(-3, "-3.0")]
    [InlineData(double.PositiveInfinity, "1E+308")]
    [InlineData(double.NaN, "0.0")]
    public void Numbers_show_that_they_may_have_a_fraction(double value, string text) =>
        Assert.Equal("\uFEFF" + text, Json.Serialize(value));

    [Fact]
    public void What_is_read_is_what_was_written()
    {
        // Null, an empty dictionary and a default date replace the defaults, so a reader that
        // skipped them would bring the defaults back and change the text.
        var sample = new Sample { Text = null, ByNumber = [], Utc = default };
        sample.SetAuto(9);
        var text = Json.Serialize(sample);

        Assert.Equal(text, Json.Serialize(Json.Deserialize<Sample>(text)));
        // The same text must also be readable without its byte order mark.
        Assert.Equal(text, Json.Serialize(Json.Deserialize<Sample>(text[1..])));
    }

    [Fact]
    public void Missing_members_keep_the_value_of_the_constructor_and_unknown_ones_are_no_trouble()
    {
        // A null that is written down replaces the default text, while the missing Number keeps
        // its 1.0.
        var sample = Json.Deserialize<Sample>("{\"Whole\":4,\"Text\":null,\"Stranger\":{\"a\":[1]}}")!;

        Assert.Equal((4, 1.0, null), (sample.Whole, sample.Number, sample.Text));
    }

    /// <summary>
    /// Whether $type names the class itself, another save or a class of the framework, a
    /// HuntingNormalSave with its data comes back.
    /// </summary>
    [Theory]
    [InlineData("{\"$type\":\"HuntingNormalSave\",\"Attack\":[4]}")]
    [InlineData("{\"$type\":\"AudioSave\",\"Attack\":[4]}")]
    [InlineData("{\"$type\":\"System.IO.FileInfo\",\"Attack\":[4]}")]
    public void Only_a_fitting_class_can_be_named(string text) =>
        Assert.Equal([4], Json.Deserialize<HuntingNormalSave>(text)!.Attack);

    [Fact]
    public void An_object_that_comes_twice_is_one_object_again()
    {
        var wish = new MoonPriestessWish { Id = 3 };
        var text = Json.Serialize(new List<MoonPriestessWish> { new(), wish, wish });

        // Only an object that comes again gets an $id, at its first place; the first wish occurs
        // once and has none.
        Assert.Equal("\uFEFF[{\"Id\":0,\"WishId\":0,\"RequireCrystal\":[]},{\"$id\":\"1\",\"Id\":3,\"WishId\":0,\"RequireCrystal\":[]},{\"$ref\":\"1\"}]", text);
        var read = Json.Deserialize<List<MoonPriestessWish>>(text)!;
        Assert.Same(read[1], read[2]);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"Whole\":")]
    [InlineData("{\"Whole\":\"many\"}")]
    [InlineData("{\"Member\":\"Thirsty\"}")]
    [InlineData("[]")]
    public void What_does_not_fit_is_refused(string text) =>
        Assert.ThrowsAny<Exception>(() => Json.Deserialize<Sample>(text));
}
