/*
 * Pulls lists beyond their ends and checks what they show and whom they call. UGUI_SlideControl is
 * followed through its states, with its requests collected in refreshes, while UGUI_ScrollHint is
 * heard through the Ear component. Pull leaves the mouse down and remembers its height in hand, so
 * each test looks at the held list first and then releases at that height.
 */
using Engine;
using static Game.UGUI_SlideControl.OperationState;

namespace Game.Tests;

/// <summary>Lists that are pulled beyond their ends.</summary>
public sealed class ListEndTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly List<bool> refreshes = [];
    private float hand;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A pull of 20 only shows the hint and asks for nothing on release; 200 passes the threshold.
    /// The sign tells the end: above 0 pulls down, and the request then carries true.
    /// </summary>
    [Theory]
    [InlineData(20, S_ShowPullDownRefresh, false)]
    [InlineData(200, S_ShowPullDownReleaseRefresh, true)]
    [InlineData(-20, S_ShowPullUpRefresh, false)]
    [InlineData(-200, S_ShowPullUpReleaseRefresh, true)]
    public void PullingFarEnoughAsksForMore(int way, UGUI_SlideControl.OperationState state, bool asks)
    {
        var control = OpenList();
        var isDown = way > 0;
        Pull(way);
        Assert.Equal(state, control.mOperationState);
        Assert.Contains(
            state is S_ShowPullDownRefresh ? "Slide down to refresh." : state is S_ShowPullUpRefresh ? "Slide up to refresh." : "Release to refresh at once.",
            string.Join(' ', stage.Texts));
        stage.Release(0, hand);
        stage.Runtime.Advance();
        Assert.Equal(asks ? [isDown] : [], refreshes);
        if (!asks)
            return;

        // Nobody answers: after a while the player may ask again.
        Assert.Equal(isDown ? S_ShowPullDownRefreshing : S_ShowPullUpRefreshing, control.mOperationState);
        // 2.1 seconds are enough for the unanswered refresh to lapse, so the second pull adds a
        // second request in the same direction.
        stage.Runtime.Advance(2.1);
        Pull(way);
        stage.Release(0, hand);
        stage.Runtime.Advance();
        Assert.Equal([isDown, isDown], refreshes);
    }

    [Fact]
    public void AnAnswerEndsTheRefreshAtOnce()
    {
        var control = OpenList();
        // Added after the recorder, this handler answers within the request itself, so the list is
        // already finished a frame after the release.
        control.mHandleRefreshOperation += _ => control.ChangeGroupRectTransformContent();
        Pull(200);
        stage.Release(0, hand);
        stage.Runtime.Advance();
        Assert.Equal(S_ShowPullDownRefreshFinish, control.mOperationState);
        stage.Runtime.Advance(1);
        Assert.Equal(S_None, control.mOperationState);
    }

    [Theory]
    [InlineData(400, "older")]
    [InlineData(-400, "newer")]
    [InlineData(40, "")]
    public void AHintAtTheEndTellsWhenThePlayerLetsGo(int way, string message)
    {
        // The template below names Ear, so the class has to be known before the window is opened.
        stage.Runtime.Single<Kinds>().AddClass(typeof(Ear));
        stage.Add("FriendUI", """
            window FriendUI
              TestWindow
              scroll view size=300,200 bind=selfRect,eventTarget
                UGUI_ScrollHint TopCallback=older bottomCallback=newer
                Ear
                box content top=0 size=300,200 bind=childGridRect
                  hit ground inset=0
                text above "Older ones" size=200,30 active=no bind=topText
                text below "Newer ones" size=200,30 active=no bind=bottomText
            """);
        var view = stage.Open<TestWindow>("FriendUI").Object.Child("view")!;
        Pull(way);
        Assert.Equal(message.Length == 0 ? [] : [message == "older" ? "Older ones" : "Newer ones"], stage.Texts);
        stage.Release(0, hand);
        // The hint finds the method by the name given in the template, so older and newer must be
        // spelled there as in Ear. After 40 neither is called.
        Assert.Equal(message, view.Get<Ear>()!.Heard);
        Assert.Empty(stage.Texts);
    }

    private UGUI_SlideControl OpenList()
    {
        stage.Add("GuildUI", """
            window GuildUI
              TestWindow
              scroll view size=300,200 on=OnValueChangeUpdate bind=mScrollRect
                UGUI_SlideControl
                box content top=0 size=300,200 bind=mGroupRectTransform
                  hit ground inset=0
                text above size=300,30 bind=mUpperHintLabel
                text below size=300,30 bind=mDownHintLabel
            """);
        var view = stage.Open<TestWindow>("GuildUI").Object.Child("view")!;
        var control = view.Get<UGUI_SlideControl>()!;
        control.mHandleRefreshOperation += refreshes.Add;
        return control;
    }

    /// <summary>Drags down, or up by less than 0, and holds on.</summary>
    private void Pull(float way)
    {
        hand = 0;
        stage.Press(0, 0);
        // Moves in five steps, each 2 longer than its share: for 200 that is 42 a step and hand
        // ends at -210, for -20 it is 6 a step and hand ends at 30. Y grows upwards, so pulling
        // down makes hand fall.
        for (var i = 0; i < 5; i++)
            stage.Move(0, hand -= way / 5f + 2 * MathF.Sign(way));
        stage.Runtime.Advance();
    }

    private sealed class Ear : Component
    {
        public string Heard = "";

        public void older() => Heard = nameof(older);

        public void newer() => Heard = nameof(newer);
    }
}
