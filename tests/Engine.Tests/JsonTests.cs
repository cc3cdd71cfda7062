/*
 * Pins down what the JSON mapper reads, writes and refuses, with one sample class that has a
 * member of each relevant kind. Accepted texts are read into a Sample and written again, and the
 * result must equal the defaults with only the named changes. Refused texts must raise a
 * JsonException that carries a message.
 */
using System.Text.Json;

namespace Engine.Tests;

/// <summary>The mapper's promises to everything that saves, loads and validates.</summary>
public class JsonTests
{
    sealed class Inner
    {
        public int count = 7;
        public string? name = "inner";
    }

    /// <summary>
    /// The public instance fields that can be written are the ones mapped, in the order declared.
    /// The constant, the static, the read-only, the ignored and the private field and the property
    /// must stay out of both reading and writing.
    /// </summary>
    sealed class Sample
    {
        public const string Constant = "constant";
        public static int shared = 1;
        public readonly int fixedNumber = 2;
        public int Property { get; set; } = 3;
        [System.Text.Json.Serialization.JsonIgnore] public int ignored = 4;
        int hidden = 5;

        public string? text = "text";
        public int whole = 1;
        public float single = 0.5f;
        public double number = 0.25;
        public bool flag = false;
        public int[]? list = [1];
        public Inner? inner = new();
        public Inner[]? inners = null;
        /// <summary>
        /// Not nullable, unlike text: a null in the JSON leaves the default in place instead of
        /// being stored.
        /// </summary>
        public string sure = "sure";

        public int Hidden => hidden;
    }

    const string Defaults =
        """{"text":"text","whole":1,"single":0.5,"number":0.25,"flag":false,"list":[1],"inner":{"count":7,"name":"inner"},"""
        + "\"inners\":null,\"sure\":\"sure\"}";

    /// <summary>A text, then the parts of the defaults that it changes and what they become.</summary>
    static string[][] Readable =>
    [
        ["{}"],
        ["\uFEFF{}"],
        ["""{"unknown":{"a":[1]},"Text":"other case","whole":2,"whole":3}""", "whole\":1", "whole\":3"],
        ["""{"Constant":"x","shared":9,"fixedNumber":9,"Property":9,"ignored":9,"hidden":9}"""],
        ["""{"text":null,"list":null,"inner":null}""", "\"text\",", "null,", "[1]", "null", """{"count":7,"name":"inner"}""", "null"],
        ["""{"sure":null}"""],
        ["""{"inner":{"name":"x"}}""", "\"inner\"}", "\"x\"}"],
        ["""{"inners":[{"count":1},null]}""", "inners\":null", """inners":[{"count":1,"name":"inner"},null]"""],
        ["""{"single":1e999,"number":"NaN"}""", "0.5", "\"Infinity\"", "0.25", "\"NaN\""],
        ["""{"single":"-Infinity","number":-1e999}""", "0.5", "\"-Infinity\"", "0.25", "\"-Infinity\""],
        ["""{"single":0.1,"number":0.18999999999999995}""", "0.5", "0.1", "0.25", "0.18999999999999995"],
        ["{\"text\":\"罗马 <b>'&+/\\n\\\"\"}", "\"text\",", "\"罗马 <b>'&+/\\n\\\"\","],
    ];

    /// <summary>
    /// Each row is spread over the parameters: its first string is the text, the rest arrive as
    /// changes.
    /// </summary>
    [TestCaseSource(nameof(Readable))]
    public void Reads_and_writes(string text, params string[] changes)
    {
        string expected = Defaults;
        // The changes come in pairs of old and new. Replace affects every match, so a row seeks
        // "text" with its comma to hit the value and not the key. For a repeated "whole", the pair
        // turns 1 into 3, since the last value wins.
        for (int i = 0; i < changes.Length; i += 2) expected = expected.Replace(changes[i], changes[i + 1]);
        Sample record = Json.Read<Sample>(text)!;
        Assert.That(Json.Write(record), Is.EqualTo(expected));
        // One row names all these members with the value 9, and they must keep what their
        // initialisers gave them.
        Assert.That((record.fixedNumber, record.Property, record.ignored, record.Hidden, Sample.shared), Is.EqualTo((2, 3, 4, 5, 1)));
    }

    /// <summary>
    /// The literal null gives a null record, whereas an empty text is an error.
    /// </summary>
    [Test]
    public void Only_null_is_nothing() => Assert.That(Json.Read<Sample>("null"), Is.Null);

    /// <summary>
    /// An int takes neither 3.0 nor 3e2, though both are whole, nor 3000000000, which exceeds
    /// 2147483647. Null is refused for numbers and flags, and a quoted "3" is no number, although a
    /// quoted "NaN" is read for a double.
    /// </summary>
    [TestCase("")]
    [TestCase("  ")]
    [TestCase("{")]
    [TestCase("{} {}")]
    [TestCase("{} // comment")]
    [TestCase("""{"whole":1,}""")]
    [TestCase("""{"whole":3.0}""")]
    [TestCase("""{"whole":3e2}""")]
    [TestCase("""{"whole":"3"}""")]
    [TestCase("""{"whole":3000000000}""")]
    [TestCase("""{"whole":null}""")]
    [TestCase("""{"number":null}""")]
    [TestCase("""{"number":"3"}""")]
    [TestCase("""{"flag":1}""")]
    [TestCase("""{"flag":null}""")]
    [TestCase("""{"text":1}""")]
    [TestCase("""{"list":1}""")]
    [TestCase("[]")]
    [TestCase("1")]
    [TestCase("\"text\"")]
    public void Refuses(string text) =>
        Assert.That(() => Json.Read<Sample>(text), Throws.InstanceOf<JsonException>().With.Message.Not.Empty);

    /// <summary>
    /// Indented text must carry the same data: read back and written compactly, it gives the
    /// defaults exactly.
    /// </summary>
    [Test]
    public void Pretty_text_reads_back() =>
        Assert.That(Json.Write(Json.Read<Sample>(Json.Write(new Sample(), true))), Is.EqualTo(Defaults));
}
