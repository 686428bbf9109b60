/*
 * Plays gains of experience on a progress bar and checks how long they take, where the fill ends
 * and how many levels are reported. The constructor builds a window that holds the bar, its fill
 * and a Levels component, and names that window as the target of the bar's messages. Levels counts
 * the reports, so each test can compare fill and count once the clock has moved on.
 */
using Engine;

namespace Game.Tests;

public sealed class ProgressBarTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly UGUI_ProgressBar bar;
    private readonly Levels levels;

    public ProgressBarTests()
    {
        stage.Runtime.Single<Kinds>().AddClass(typeof(Levels));
        stage.Add("BagUI", """
            window BagUI
              TestWindow
              Levels
              UGUI_ProgressBar
              panel fill fill=right bind=mForeSprite
            """);
        var window = stage.Open<TestWindow>("BagUI").Object;
        (bar, levels) = (window.Get<UGUI_ProgressBar>()!, window.Get<Levels>()!);
        bar.mSendMessageTarget = window;
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0, 0.6)]
    [InlineData(1, 1.2)]
    [InlineData(2, 1.1)]
    public void AGainPassesThroughItsLevelsWithinTheTimeThatPagesWait(int gained, double seconds)
    {
        bar.PlayAnimation(0.4f, 0.7f, gained, 0.6f, 0.3f);
        Assert.InRange(UGUI_ProgressBar.AnimationTotalTime, seconds - 0.01, seconds + 0.15);
        // A second animation asked for while one runs is ignored. Had it been taken, the fill
        // would end at 1 and not at 0.7.
        bar.PlayAnimation(0, 1, 0, 0.1f, 0.1f);
        stage.Runtime.Advance(seconds - 0.15);
        Assert.True(bar.IsPlayingAnimation);
        stage.Runtime.Advance(0.25);
        Assert.Equal((false, 0.7f, gained), (bar.IsPlayingAnimation, bar.mForeSprite.FillAmount, levels.Gained));
    }

    [Fact]
    public void GainsFollowEachOtherUntilTheyAreCalledOff()
    {
        bar.onAddExpCureen(0.2f, 0.5f, 0, new ClientCore.Card());
        // This gain comes while the first still runs and is kept until its turn: the fill goes
        // from 0.2 to 0.5, then through one full bar to 0.1.
        bar.onAddExpCureen(0.5f, 0.1f, 1, new ClientCore.Card());
        stage.Runtime.Advance(1.1);
        Assert.Equal((1, 0.1f), (levels.Gained, bar.mForeSprite.FillAmount));

        bar.onAddExpCureen(0.1f, 0.9f, 0, new ClientCore.Card());
        stage.Runtime.Advance(0.15);
        bar.OnDesdrawAnimation();
        stage.Runtime.Advance(1);
        // Called off on its way from 0.1 to 0.9, the bar stays between the two even after another
        // second.
        Assert.InRange(bar.mForeSprite.FillAmount, 0.2f, 0.8f);
    }

    private sealed class Levels : Component
    {
        public int Gained { get; private set; }

        /// <summary>
        /// No interface ties this to the bar, which reaches it through its message target, so the
        /// name has to stay as it is.
        /// </summary>
        public void OnProgressMax() => Gained++;
    }
}
