/*
 * Checks Json by turning text into values and back. Parsing and writing must keep the order of
 * members and the spelling of numbers, reading must convert between numbers and texts, and
 * unreadable text must give a value that can still be asked without an exception.
 */
namespace Engine.Tests;

public class JsonTests
{
    [Fact]
    public void MembersKeepTheirOrderAndNumbersTheirForm()
    {
        // 1.50 would lose its zero as a number, and the id is too large for a long and would be
        // rounded as a double.
        const string text = """{"z":1.50,"a":[1,"2",null,true],"m":{"id":12345678901234567890},"name":"Ömer <b> 雪 \"x\""}""";
        Assert.Equal(text, Json.Parse(text).ToString());
        var made = Json.Object(("TaskID", -1), ("Rate", 0.1f), ("List", Json.Array("a", 2, true)));
        // An existing member is replaced where it stands, while a new one goes to the end.
        made["TaskID"] = 5;
        made["New"] = Json.None;
        Assert.Equal("""{"TaskID":5,"Rate":0.1,"List":["a",2,true],"New":null}""", made.ToString());
    }

    [Theory]
    [InlineData("7", 7, 7f, "7")]
    [InlineData("\"7\"", 7, 7f, "7")]
    [InlineData("\" 7.9 \"", 7, 7.9f, " 7.9 ")]
    [InlineData("7.9", 7, 7.9f, "7.9")]
    [InlineData("\"\"", 0, 0f, "")]
    [InlineData("null", 0, 0f, "")]
    [InlineData("true", 1, 1f, "true")]
    [InlineData("\"many\"", 0, 0f, "many")]
    [InlineData("9999999999", int.MaxValue, 9999999999f, "9999999999")]
    [InlineData("[3]", 0, 0f, "[3]")]
    public void NumbersAndTheirTextsReadAlike(string written, int asInt, float asFloat, string asText)
    {
        // The comma before the closing brace makes each case show that the parser puts up with one
        // there.
        var value = Json.Parse($"{{\"v\":{written},}}")["v"];
        Assert.Equal((asInt, asFloat, asText), (value.Int, value.Float, value.Text));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("<html>")]
    [InlineData("{\"a\":")]
    [InlineData("{\"a\":\"\\ud800\"}")]
    public void WhatIsNoJsonReadsAsNothing(string? text)
    {
        var value = Json.Parse(text);
        Assert.False(value.Exists);
        // Indexing what is absent gives another absent value, so a chain of any such steps ends in
        // 0 or an empty text.
        Assert.Equal((0, "", 0), (value["a"][3]["b"].Int, value["a"].Text, value.Count()));
    }

    /// <summary>
    /// The third sum is slightly above 0.3 as a float, and 1234567.9 has eight digits, so it is
    /// rounded to 1234568.
    /// </summary>
    [Theory]
    [InlineData(120, "120")]
    [InlineData(2.5, "2.5")]
    [InlineData(0.1f + 0.2f, "0.3")]
    [InlineData(1234567.9, "1234568")]
    public void NumbersReadWithSevenDigits(float number, string expected) => Assert.Equal(expected, number.ToText());
}
