/*
 * Checks that a window bears the name of its file and has the class UGUI_ with that name.
 * TipsBoxUI breaks both rules and is told twice; WaitingUI keeps them, and kit in ui/gallery
 * passes without a class.
 */
namespace Content.Tests;

public sealed class WindowClassTests : IDisposable
{
    private readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void AWindowBearsItsNameAndItsClass()
    {
        content["ui/TipsBoxUI.txt"] = "window TipsBox";
        content["ui/WaitingUI.txt"] = """
            window WaitingUI
              UGUI_WaitingUI
              text words bind=label
            """;
        content["ui/gallery/kit.txt"] = "window kit";
        Assert.Equal(
            [
                "ui/TipsBoxUI.txt(1): error: TipsBoxUI needs its class UGUI_TipsBoxUI",
                "ui/TipsBoxUI.txt(1): error: this window is called TipsBoxUI",
            ],
            content.Build());
    }
}
