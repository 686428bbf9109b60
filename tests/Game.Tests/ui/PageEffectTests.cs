/*
 * Drives three animated or answering pieces of windows: a page that fades and shrinks, a prompt
 * box, and numbers that run to new values. Small templates, or a window the stage already has,
 * supply the objects, and the tests then advance the clock to chosen moments within an animation.
 * Page makes the closing hook countable and has to be registered with Kinds before a template can
 * name it.
 */
using Engine;

namespace Game.Tests;

public sealed class PageEffectTests : IDisposable
{
    private readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void APageFadesInAndShrinksBeforeItIsGone()
    {
        stage.Runtime.Single<Kinds>().AddClass(typeof(Page));
        stage.Add("GuildUI", """
            window GuildUI
              TestWindow
              panel page color=00000080 inset=0
                Page
                box body size=200,200 bind=mWindowsObj
            """);
        var page = stage.Open<TestWindow>("GuildUI").Object.Child("page")!.Get<Page>()!;
        var ground = page.Get<Image>()!;
        page.BeginOpenAnimation();
        page.Run(page.HandleCrossFadeColor());
        // The routine takes its first step as soon as it is run, so the start values (clear
        // ground, scale 0.6) stand before any time has passed.
        Assert.Equal((0, 0.6f), (ground.Color.A, page.mWindowsObj!.LocalScale.X));

        // A page that is hidden on the way still gets its full ground the next time.
        stage.Runtime.Advance(0.25);
        // The template's alpha of 80 hex is 128/255, about 0.5, so halfway through the fade it is
        // near 0.25.
        Assert.InRange(ground.Color.A, 0.2f, 0.3f);
        page.Object.SetActive(false);
        page.Object.SetActive(true);
        page.Run(page.HandleCrossFadeColor());
        stage.Runtime.Advance(0.6);
        Assert.Equal((0.5f, 1), (MathF.Round(ground.Color.A, 1), page.mWindowsObj.LocalScale.X));

        // Closing is animated too: the page is still active after 0.1 seconds and inactive after
        // 0.3, and the finishing hook has run once.
        page.OnClosePanelButtonClick();
        stage.Runtime.Advance(0.1);
        Assert.True(page.Object.IsActive);
        stage.Runtime.Advance(0.2);
        Assert.Equal((false, 1), (page.Object.IsActive, page.Closings));
    }

    [Fact]
    public void AnAnswerMayAskAgain()
    {
        var box = stage.Open<UGUI_DungeonArrayUI>("DungeonArrayUI").Object.Child("prompt")!.Get<UGUI_DungeonArray_PromptDialogBoxPage>()!;
        var answers = "";
        // The second question is put from within the first one's answer. The box must not hide
        // itself or drop its callbacks after that call, or "Really?" would be lost.
        Ask("Sure?", () => Ask("Really?", () => answers += "yes"));
        stage.Click("Accept");
        Assert.Contains("Really?", stage.Texts);
        stage.Click("Cancel");
        Assert.Equal((false, "no"), (box.Object.IsActive, answers));

        void Ask(string question, UGUI_DungeonArray_PromptDialogBoxPage.PButtonClickCallBack onYes)
        {
            box.Object.SetActive(true);
            box.ShowPromptDialogBox(question, UGUI_DungeonArray_PromptDialogBoxPage.PromptDialogType.OK_Cancel, onYes, () => answers += "no");
        }
    }

    [Fact]
    public void NumbersRunToWhatTheyAreNow()
    {
        stage.Add("GuildUI", """
            window GuildUI
              TestWindow
              box numbers
                UGUI_NumberIncreaseAniamtion
                text a size=200,30 bind=changeText
                text b size=200,30 bind=changeText
                text c "same" size=200,30 bind=changeText
                text flag "Updating" size=200,30 bind=mUpdatingFlag
            """);
        var numbers = stage.Open<TestWindow>("GuildUI").Object.Child("numbers")!.Get<UGUI_NumberIncreaseAniamtion>()!;
        // There are two starts and three targets: a runs from 100 to 200 and b from 50 to 0, while
        // c has no start for its 7 and keeps its text.
        numbers.PlayerAnimation([100, 50], [200, 0, 7], 1);
        stage.Runtime.Advance(0.5 - 1 / 30.0);
        Assert.Equal(("150", "same", "Updating"), (stage.Texts[0], stage.Texts[2], stage.Texts[3]));
        stage.Runtime.Advance(0.6);
        Assert.Equal(["200", "0", "same"], stage.Texts);
    }

    private sealed class Page : UGUI_OpenAndCloseAnimationWindow
    {
        public int Closings { get; private set; }

        protected override void HanldeFinishClosePanel() => Closings++;
    }
}
