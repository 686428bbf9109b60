/*
 * Shows the chapter map to a player whose stars are written straight into the world's state, and
 * checks its boxes, arrow, modes and choice of chapter. Win fills the first stages in order,
 * OpenMap waits until the map and its data are there, and Press, Release and Claim work the boxes.
 * In a stage id the first digit is the mode, the next three are the chapter and the last three the
 * stage: 2001004 is the fourth stage of the first hard chapter.
 */
using System.Numerics;
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>The map of a chapter, against the world.</summary>
public sealed class ChapterMapTests : WindowTests
{
    private const int FirstStage = 1001001;

    public ChapterMapTests() : base("DungeonInfoUI")
    {
    }

    private static UGUI_DungeonSceneUI Map => UIManager.Instance.getUI<UGUI_DungeonSceneUI>("DungeonSceneUI")!;

    [Fact]
    public void StarsOpenBoxesOnce()
    {
        // Four stages with three stars each make 12 of 36, and the mark moves on to the fifth.
        Win(4);
        OpenMap("12/36");
        Assert.Equal("1001005", Map.mEffect.Parent!.Name);

        // This box isn't earned yet. While held it tells what is missing, after a short press it
        // explains how to look inside, and a second later what it told is gone.
        Press(Map.mStarBoxs[1]);
        Assert.Contains("to claim.", string.Join(' ', game.Texts));
        Release();
        Assert.Contains("Hold the chest to see what is in it.", game.Texts);
        game.Runtime.Advance(1);
        Assert.DoesNotContain("to claim.", string.Join(' ', game.Texts));

        var gold = Global.player!.Gold;
        Claim(Map.mStarBoxs[0]);
        Assert.Equal(gold + 5000, Global.player.Gold);
        game.Until(static () => Map.mStarBoxs[0].mReward!.IsGot);
        // A box that was claimed must not pay again: the 8000 below are 5000 from this one and
        // 3000 from the box of the level.
        Press(Map.mStarBoxs[0]);
        Release();

        var box = Map.mSceneElements[3].mLevelBox!;
        Assert.True(IsChapterNews());
        Claim(box);
        Assert.Equal(gold + 8000, Global.player.Gold);
        game.Until(() => !box.Object.IsSwitchedOn && !IsChapterNews());

        // The hint at the first chapter stays on while a reward waits there, so it goes out with
        // the last claim and not with the first.
        static bool IsChapterNews() => Map.mChapterGrid.Object.Child("0")!.Get<UGUI_DungeonChapterElement>()!.mHint.Object.IsSwitchedOn;
    }

    /// <summary>The crown hid it, and above the boss it hid a name.</summary>
    [Fact]
    public void TheArrowStandsBesideTheCrownOfABossAndOnNoName()
    {
        Win(3);
        OpenMap("9/36");
        // Measured at the fourth stage, to compare with the fifth, where the crown pushes the
        // arrow 20 to 30 further from the mark.
        var usual = Distance();
        Win(4);
        game.UntilText("12/36");
        Assert.InRange(Distance() - usual, 20, 30);
        var arrow = Map.mArrow.Child("arrow")!.Get<Rect>()!.OnCanvas;
        Assert.DoesNotContain(Map.mSceneElements, stage => stage.mDungeonNameBg.Rect.OnCanvas.Overlaps(arrow));

        // Both middles are taken on the canvas, since positions under different parents can't be
        // compared. An object without a Rect counts as standing at the origin.
        static float Distance() => Vector2.Distance(Middle(Map.mArrow), Middle(Map.mEffect));
        static Vector2 Middle(SceneObject place) => place.Get<Rect>() is { } rect ? rect.PointToCanvas(rect.Area.Center) : default;
    }

    [Fact]
    public void HarderModesOpenWithTheirConditions()
    {
        OpenMap("0/36");
        game.Click("heroBtn");
        game.UntilText("to unlock hard mode.");
        game.Click("nightmare");
        game.UntilText("Nightmare mode unlocks at Lv.");
        Assert.Equal(Dungeon.Type.T_Normal, Map.dungeonType);
        UIManager.Instance.CloseUI("DungeonSceneUI");
        // A task that leads to hard mode must not get round the lock: the map still opens in
        // normal mode.
        Global.achieveGuildType = AchieveGuildToDungeon.AGTD_HeroDungeon;
        OpenMap("0/36");
        Assert.Equal(Dungeon.Type.T_Normal, Map.dungeonType);

        // The whole first chapter and the sixth stage of the second are enough to open hard mode,
        // but not its second chapter.
        Win(12);
        game.Change("Ann", static state => state.Stars[1002006] = 7);
        UIManager.Instance.CloseUI("DungeonSceneUI");
        Global.DungeonScenceUIneedResetPage = true;
        OpenMap("36/36");
        game.Click("heroBtn");
        game.UntilText("The Gate Again");
        Assert.Equal((Dungeon.Type.T_Hero, "2001001"), (Map.dungeonType, Map.mHeroSceneElements[0].Object.Name));

        // A hard chapter opens with the last normal stage of the same one.
        Map.onClickSelectChapter(Map.mChapterGrid.Object.Child("1")!);
        game.UntilText($"This chapter is locked. Pass {DungeonSet.Instance.getDungeon(1002012).Name} in normal mode to unlock it.");
    }

    [Fact]
    public void TheNewestChapterIsShownFirstAndOthersCanBeChosen()
    {
        Win(12);
        UIManager.Instance.OpenUIAsync("DungeonSceneUI");
        game.UntilText("Hollow Oak");
        game.Click("previous");
        game.UntilText("Pots and Clubs");
        game.Click("next");
        game.UntilText("Hollow Oak");
        // The entries of the chapter grid are named by their index, so this is the first chapter.
        game.Click("0");
        game.UntilText("Pots and Clubs");

        // Its last stage was won long ago, and leads on to nothing new.
        Map.onClickOpenDungeonInfo(Map.mSceneElements[11]);
        UIManager.Instance.CloseUI("DungeonInfoUI");
        UIManager.Instance.OpenUIAsync("DungeonSceneUI");
        game.Runtime.Advance(1);
        Assert.Contains("Pots and Clubs", game.Texts);
    }

    /// <summary>Hard chapters open with the normal ones, so that several of them wait at once.</summary>
    [Theory]
    [InlineData("The Broken Gate")]
    [InlineData("The Broken Gate", 2001001)]
    [InlineData("The Green Road", 2001001, 2001002, 2001003, 2001004)]
    [InlineData("The Broken Gate", 2001001, 2001002, 2001003, 2001004, 2002001, 2002002, 2002003, 2002004)]
    public void ABattleLeadsBackToItsChapterOrOnToTheNextThatWaits(string chapter, params int[] won)
    {
        OpenHardMode();
        game.Click("previous");
        game.UntilText("The Gate Again");
        // No battle is fought here. Choosing the waiting stage and closing its window stands for
        // the start, the flag and the new stars below for the end.
        Map.onClickOpenDungeonInfo(Map.mEffect.Parent!.Get<UGUI_DungeonSceneElement>()!);
        UIManager.Instance.CloseUI("DungeonInfoUI");
        UGUI_DungeonSceneUI.isAfterBattle = true;
        // With no stage or one won, the first hard chapter still waits and is shown again. Its
        // four stages lead on to the second. With all eight won the third is still locked, since
        // its normal chapter isn't finished, and the map returns to the first.
        game.Change("Ann", state => Array.ForEach(won, stage => state.Stars[stage] = 7));
        UIManager.Instance.OpenUIAsync("DungeonSceneUI");
        game.Runtime.Advance(1);
        Assert.Equal(chapter, Map.mChapterTitle.Text);
    }

    [Fact]
    public void ATaskLeadsToNoChapterThatIsLockedInItsMode()
    {
        // In normal mode the third chapter is now the newest, but the third hard one is locked.
        // The task must therefore lead to the second hard chapter instead of taking the number
        // over from normal mode.
        OpenHardMode();
        game.Click("normal");
        game.UntilText("0/36");
        Assert.Equal("The Salt Coast", Map.mChapterTitle.Text);
        UIManager.Instance.CloseUI("DungeonSceneUI");
        AchievmentGuide.guide(new Achievement { AchiType = Achievement.Type.T_FinishHeroDungeon }, "DailyAchieveUI");
        game.Runtime.Advance(1);
        Assert.Equal((Dungeon.Type.T_Hero, "The Green Road"), (Map.dungeonType, Map.mChapterTitle.Text));
    }

    [Fact]
    public void TheNextStageSaysTheLevelThatItWaitsFor()
    {
        Tell("level 4");
        Win(9);
        OpenMap("27/36");
        // At level 4 the tenth stage shows its bare name, while the eleventh, which comes next
        // after ten wins, adds the level 5 that it needs.
        Assert.Contains($"{DungeonSet.Instance.getDungeon(1001010).Name}", game.Texts);
        Win(10);
        game.UntilText($"{DungeonSet.Instance.getDungeon(1001011).Name} (Lv.5)");
    }

    [Fact]
    public void WithAllChaptersOpenTheMapAsksOnlyForThoseThatHaveChanged()
    {
        game.Change("Ann", static state =>
        {
            foreach (var stage in DungeonSet.Instance.Dungeons.Values.Where(static stage => stage.DungeonType == Dungeon.Type.T_Normal))
                state.Stars[stage.ID] = 7;
        });
        var asked = 0;
        // Attached after the stars were set, so the count covers just what opening the map and the
        // later change ask for.
        GameUpdate.Instance.Client!.OnSendProtocol += (_, _, request) => asked += request == C2SProtocol.C2S_GetDungeons ? 1 : 0;
        OpenMap("36/36");
        Assert.Equal(0, asked);
        // One changed stage may cost one request, however many chapters are open. The count is
        // read without waiting, so the request must have gone out by the time Change returns.
        game.Change("Ann", static state => state.Stars[FirstStage] = 3);
        Assert.Equal(1, asked);
    }

    /// <summary>
    /// A value of 7 has three bits set, one for each star, so n stages show 3n stars. The ids run
    /// on from FirstStage, which fits up to the 12 stages of the first chapter.
    /// </summary>
    private void Win(int stages) => game.Change("Ann", state =>
    {
        for (var i = 0; i < stages; i++)
            state.Stars[FirstStage + i] = 7;
    });

    /// <summary>Two hard chapters wait, and a third normal one.</summary>
    private void OpenHardMode()
    {
        game.Change("Ann", static state =>
        {
            for (var stage = 1; stage <= 12; stage++)
                state.Stars[1001000 + stage] = state.Stars[1002000 + stage] = 7;
        });
        // Makes the map open in hard mode, where a chapter has four stages and so 12 stars to win.
        Global.achieveGuildType = AchieveGuildToDungeon.AGTD_HeroDungeon;
        OpenMap("0/12");
    }

    private void OpenMap(string stars)
    {
        UIManager.Instance.OpenUIAsync("DungeonSceneUI");
        game.UntilText(stars);
        // The stars of one chapter don't prove that the data of the others has come, and the tests
        // go on to other chapters.
        game.Until(static () => ClientData.DungeonData.IsAllDataUpdated());
    }

    /// <summary>
    /// Taps a box that can be claimed and clears away the prompt with the reward, so that a later
    /// wait for this prompt can't be met by the old one.
    /// </summary>
    private void Claim(Component box)
    {
        Press(box);
        Release();
        game.UntilOpen("GetRewardPromptBoxUI");
        UGUI_GetRewardPromptBoxUI.bForceClose = true;
        UIManager.Instance.CloseUI("GetRewardPromptBoxUI");
    }

    private void Press(Component box)
    {
        // The pause comes before the place is read, so a box that was still moving is pressed
        // where it stands afterwards.
        game.Runtime.Advance(0.5);
        var rect = box.Get<Rect>()!;
        var middle = rect.PointToCanvas(rect.Area.Center);
        game.Press(middle.X, middle.Y);
    }

    /// <summary>
    /// Lets go at one fixed point, wherever the press was. Claim thus relies on the boxes reacting
    /// although the pointer has left them.
    /// </summary>
    private void Release() => game.Release(640, 360);
}
