/*
 * Checks that a button which covers the screen can also be closed by a key, with one window part
 * that holds good and bad cases side by side.
 */
namespace Content.Tests;

public sealed class WaysOutTests : IDisposable
{
    private readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void WhateverCoversTheScreenGoesByAKey()
    {
        content["ui/styles.txt"] = "style close keys=Escape";
        content["ui/cells/way.txt"] = "button way style=close";
        content["ui/one.txt"] = """
            box one
              button aside keys=Escape
              button words inset=0 still=yes
                text words "Read me"
              box page inset=0
                text words "Read me"
                panel shade inset=0
                  button behind inset=0 still=yes
              box left inset=0
                text words "Read me"
                button behind inset=0 still=yes
                use ui/cells/way
              box small size=10,10
                button tick inset=0 still=yes
            """;
        // The button behind in left passes because way, brought in by use, takes Escape from its
        // style. Tick fills only a box of 10 by 10. The Escape of aside excuses neither of the two
        // told here.
        Assert.Equal(
            [
                "ui/one.txt(3): error: words covers the screen, and no key closes it: say keys=Escape",
                "ui/one.txt(8): error: behind covers the screen, and no key closes it: say keys=Escape",
            ],
            content.Build().Where(static line => line.Contains("covers")));
    }
}
