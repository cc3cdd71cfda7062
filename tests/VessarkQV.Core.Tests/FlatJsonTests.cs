/*
 * Tests a reader and a writer for one JSON object whose keys and values are strings. Broken texts
 * must end in a FormatException with exactly the message given, and sound ones must survive Write
 * followed by Parse.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Strings files as text.</summary>
public sealed class FlatJsonTests
{
    /// <summary>
    /// Places count from zero and a byte order mark takes one, so the bracket behind it is at 1.
    /// </summary>
    [TestCase(null, "null json")]
    [TestCase("\uFEFF[", "expected '{' at 1")]
    [TestCase("""{"a":"b",}""", "expected '\"' at 9")]
    [TestCase("""{"a": 1}""", "expected '\"' at 6")]
    [TestCase("""{"a" "b"}""", "expected ':' at 5")]
    [TestCase("""{"a":"b" "c":"d"}""", "unexpected '\"' at 9")]
    [TestCase("""{"a":"b" """, "unterminated object")]
    [TestCase("""{"a":"b"} x""", "trailing content after object")]
    [TestCase("""{"a":"b""", "unterminated string")]
    [TestCase("""{"a":"b\""", "dangling escape")]
    [TestCase("""{"a":"\q"}""", "bad escape '\\q'")]
    [TestCase("""{"a":"\u00e""", "bad \\u escape")]
    [TestCase("""{"a":"\u00ex"}""", "The input string '00ex' was not in a correct format.")]
    public void A_broken_file_is_refused_with_the_place(string? file, string message) =>
        Assert.That(() => QVFlatJson.Parse(file), Throws.TypeOf<FormatException>().With.Message.EqualTo(message));

    [Test]
    public void What_is_written_can_be_read()
    {
        Dictionary<string, string> texts = new() { ["b"] = "/ 金 \ud83c\udf3f", ["a"] = "\"\\\t\n\r\u0001" };
        string file = QVFlatJson.Write(texts);
        // Keys come out sorted, "a" before "b" although it was added second. Control characters
        // are escaped, while the slash, Chinese and emoji stay as they are.
        Assert.That(file, Is.EqualTo("{\n    \"a\": \"\\\"\\\\\\t\\n\\r\\u0001\",\n    \"b\": \"/ 金 \ud83c\udf3f\"\n}\n"));
        Assert.That(QVFlatJson.Parse("\uFEFF" + file), Is.EquivalentTo(texts));
        // A key given twice keeps its last value, and two escaped surrogates join into one emoji.
        Assert.That(QVFlatJson.Parse("""{"a":"1","a":"\/\b\f\ud83c\udf3f"}""")["a"], Is.EqualTo("/\b\f\ud83c\udf3f"));
        Assert.That(QVFlatJson.Parse(QVFlatJson.Write(new Dictionary<string, string>())), Is.Empty);
    }
}
