/*
 * Checks how StartupConfig reads its JSON: quoted numbers are accepted, while unknown names and
 * null values leave the defaults alone.
 */
using System.Text.Json;

namespace ClientCore.Tests;

public class StartupConfigTests
{
    [Fact]
    public void WhatIsNotSaidKeepsItsDefault()
    {
        var config = StartupConfig.CreateFromJSON("""{"WebApiUrl":"http://x/","GameID":"7","Other":[1],"AuthType":null,"BigPackage":null}""");
        Assert.Equal(("http://x/", 7, "", false), (config.WebApiUrl, config.GameID, config.AuthType, config.BigPackage));
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("null")]
    [InlineData("")]
    public void AnythingButAnObjectIsRefused(string text) =>
        Assert.ThrowsAny<JsonException>(() => StartupConfig.CreateFromJSON(text));
}
