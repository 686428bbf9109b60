/*
 * Takes a finished battle to its result page and on to the player's next step. FightEnd,
 * HolloksExpulsionFightEnd and GuildDungeonFinish each call BeginResult first, which clears the
 * fight away, and then show their own page. FightEnd also keeps the settlement in mSettlement and
 * chooses between the win sequence, the tower defeat sequence and the plain defeat page.
 * onClickRecord swaps the result for the statistics and back, with besideRecord as its memory
 * between the two clicks. RestResults hides the result pages again.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// What follows the server's answer to the end of a battle.
public partial class UGUI_FightUI
{
    /// <summary>
    /// Seconds that either tower effect stays. A tower win also waits one second beforehand, so its
    /// page begins after 1 + 2 = 3 seconds, that of a tower defeat after 2.
    /// </summary>
    private const float EndEffectTime = 2;

    private static readonly Vector3 loseContinueAlone = new(0, -328, 0);
    private static readonly Vector3 loseContinueBesideRestart = new(134, -328, 0);

    /// <summary>How far to the right rewards wait for their turn.</summary>
    public Vector3 mWinItemGridOffset = new(817, 0, 0);

    private VictoryPage mWinPage = null!;
    private SceneObject mWinCommconPage = null!;
    private SceneObject mLosePage = null!;
    private SceneObject mLoseCommonPage = null!;
    private Label mLoseReason = null!;
    private Image mLoseLesson = null!;
    private Label mLoseHelp = null!;
    private SceneObject mLoseRestartButton = null!;
    private SceneObject mLoseContinueBtn = null!;
    private SceneObject mMobaWinEffect = null!;
    private SceneObject mMobaDefeatEffect = null!;
    private UGUI_Arena_FightRecordPage mFightRecordPage = null!;
    private UGUI_GuildDungeon_GuildDungeonFinishPage mGuildDungeonFinishPage = null!;

    /// <summary>The pages that the statistics have taken the place of.</summary>
    private SceneObject[] besideRecord = [];

    /// <summary>Somebody stayed at home who could have fought, too.</summary>
    private static bool HadRoom => Global.battleData?.Team is { } team && team.Count < Errand.TeamPage.Places
        && ClientData.CardsData.Cards.Exists(hero => Errand.Admits(hero) && !team.Exists(fighter => fighter.ID == hero.ID));

    /// <summary>Somebody stayed at home who could have stood behind the main team.</summary>
    private static bool LackedSupport => Errand is StageErrand { Role: null } && UGUI_FormationMainUI.mInfos is { } places
        && places.Skip(FirstSteps.Fighters).Any(static place => place.CardIndex == -1 && place.OpenLevel <= Global.player?.Level)
        && ClientData.CardsData.Cards.Exists(hero => !places.Exists(place => place.CardIndex == hero.Index));

    /// <summary>What the last stage brought.</summary>
    public Dungeon.Settlement? mSettlement { get; private set; }

    public void FightEnd(bool isWin, Dungeon.Settlement settlement)
    {
        // Must be set before the win sequence starts, because showWinPage takes its rewards from
        // here and not from a parameter.
        mSettlement = settlement;
        // Only the first card among the rewards is looked at, and it counts as a newcomer only if
        // the player doesn't own that card yet. Otherwise Errand.Newcomer keeps its value.
        if (settlement.Rewards.Find(static reward => reward.Type == AttributeType.AT_Card) is NReward hero && !ClientData.CardsData.CardsByID.ContainsKey(hero.Value))
            Errand.Newcomer = CardTemplateSet.Instance.getCardTemplate(hero.Value);
        BeginResult();
        EndAutoFightOfBeginners();
        if (isWin)
            Run(showWinPage());
        else if (IsTowerMap)
            Run(showMobaLosePage());
        else
            showLosePage();
    }

    public IEnumerator<Wait?> showWinPage()
    {
        // Without a settlement the page unfolds an empty one instead of failing.
        var won = mSettlement ?? new Dungeon.Settlement();
        if (IsTowerMap)
        {
            yield return Wait.Seconds(1);
            mMobaWinEffect.SetActive(true);
            yield return Wait.Seconds(EndEffectTime);
            mMobaWinEffect.SetActive(false);
        }

        setRelifeText(-1);
        mLosePage.SetActive(false);
        // The page's own steps are run from here and their waits handed on, so the hint below
        // comes only after the whole page has unfolded.
        for (var steps = mWinPage.Unfold(won); steps.MoveNext();)
            yield return steps.Current;
        // The hint is for beginners: guide step from 0 up to and including that of GuideStep9, and
        // a level below 10. With no player loaded the pattern doesn't match either, and the
        // sequence ends here.
        if (Global.GuideStep < 0 || Global.GuideStep > FirstStep.PlaceOf("GuideStep9") || Global.player is not { Level: < 10 })
            yield break;
        if (FirstStep.Last?.Victory is { } track)
            Analytics.Instance?.AddEvent(track, Device.getDeviceDescription());
        PointAt("winContinueBtn", "Press Continue", 0);
    }

    public void displayWinConditions() => mWinPage.ShowConditions();

    /// <summary>
    /// A sequence of its own, because the defeat page has to wait until the effect is gone. Off
    /// tower maps FightEnd calls showLosePage directly.
    /// </summary>
    public IEnumerator<Wait?> showMobaLosePage()
    {
        mMobaDefeatEffect.SetActive(true);
        yield return Wait.Seconds(EndEffectTime);
        mMobaDefeatEffect.SetActive(false);
        showLosePage();
    }

    public void showLosePage()
    {
        // Comes first, because it switches the Restart button on or off, and the check below reads
        // that state to decide whether there is a button to point at.
        ShowDefeat(!Errand.CanBeRepeated(isWon: false));
        FirstSteps.Lose(HadRoom);
        if (knowsRestart || !mLoseRestartButton.IsActive || Global.GuideStep < 0 || Global.GuideStep > FirstStep.PlaceOf("GuideStep7") || Global.player is not { Level: <= 9 })
            return;
        // Remembered before pointing, so that the next defeat leaves the hint out.
        knowsRestart = true;
        PointAt("fightLoseCycleBtn", "Press Restart", 180);
    }

    public void HolloksExpulsionFightEnd(bool win, int changedScore, int curScore)
    {
        BeginResult();
        mGuildDungeonFinishPage.showHolloksExpulsionPage(changedScore);
        // A defeat keeps the headline that the page already has.
        if (win)
            mGuildDungeonFinishPage.mHeadline.Text = "The Hollok has fallen!";
    }

    public void GuildDungeonFinish(GuildDungeon.GuildDungeonSettlement settlement)
    {
        BeginResult();
        mGuildDungeonFinishPage.ShowGuildPage(settlement);
    }

    public void onClickHolloksContinue()
    {
        mGuildDungeonFinishPage.Object.SetActive(false);
        GoOn(NextNormalDungeonOver.Continue);
    }

    /// <summary>Shows the statistics of the battle, or the result again.</summary>
    public void onClickRecord()
    {
        var page = mFightRecordPage.Object;
        if (page.IsSwitchedOn)
        {
            page.SetActive(false);
            ShowAll(besideRecord);
            return;
        }

        // Has to be noted before HideAll, or nothing would be switched on any more. Only the pages
        // found here come back on the second click, so a page that was hidden before stays hidden.
        besideRecord = [.. new[] { mWinCommconPage, mLoseCommonPage, mGuildDungeonFinishPage.Object }.Where(static p => p.IsSwitchedOn)];
        HideAll(besideRecord);
        page.SetActive(true);
        mFightRecordPage.showDungeonRecordPage();
    }

    /// <summary>Puts all that belongs to the fight aside. A story that was told meanwhile, or a pause, doesn't stop the end.</summary>
    private void BeginResult()
    {
        UIManager.Instance.CloseUI("StoryDialogUI");
        if (!Object.IsActive)
            UIManager.Instance.OpenUIAsync("FightUI");
        onPause(false);
        HideSkillEffect();
        HideAll(mFightCommonObjs);

        // Whoever has won against the player still stands there, with a life bar.
        UIManager.Instance.hideUI("FightFontUI");
    }

    private void RestResults()
    {
        // onClickRecord may have hidden these two and not brought them back. They are switched on
        // here while the win and lose pages are switched off below, so that the next result isn't
        // missing them.
        ShowAll([mWinCommconPage, mLoseCommonPage]);
        HideAll([mWinPage.Object, mLosePage, mPausePage, mFightRecordPage.Object, mMobaWinEffect, mMobaDefeatEffect, mSummitResultPage.Object, mGuildDungeonFinishPage.Object]);
    }

    /// <param name="isFinal">The same battle can't be tried again.</param>
    private void ShowDefeat(bool isFinal)
    {
        setRelifeText(-1);
        mWinPage.SetActive(false);
        mLosePage.SetActive(true);
        // TrimEnd drops the space between the two parts when HowNear has nothing to say.
        mLoseReason.Text = $"{DungeonManager.Instance.Defeat ?? "Your heroes have fallen."} {DungeonManager.Instance.Rules.HowNear}".TrimEnd();
        mLoseLesson.Picture = DungeonManager.Instance.LessonOfBoss is { } lesson ? Runtime.Single<Pictures>().Find($"monsterLesson/{lesson}") : null;
        // Hides the image both when the boss has no lesson and when no picture was found for it.
        mLoseLesson.SetActive(mLoseLesson.Picture is not null);
        // A free place in the team goes before a free support place if both apply. With neither,
        // this text is computed but the general line below is shown instead.
        var empty = HadRoom ? "Your team has an empty place." : "A place for support is empty.";
        mLoseHelp.Text = !HadRoom && !LackedSupport ? "One of these will turn the tide:"
            : isFinal || Errand is not StageErrand ? $"{empty} Fill it before the next fight!"
            : $"{empty} Press Restart, then Team, to fill it!";
        mLoseRestartButton.SetActive(!isFinal);
        // Alone the button sits at x = 0. Beside Restart it moves to x = 134 to leave room.
        mLoseContinueBtn.LocalPosition = isFinal ? loseContinueAlone : loseContinueBesideRestart;
        AudioManager.Instance.playLoseSource();
    }

    /// <param name="angle">Where the arrow has room: 0 to the right of the button, 180 to its left.</param>
    private static void PointAt(string button, string words, int angle)
    {
        // Whoever skips tutorials knows such buttons.
        if (GuideUI.isSkipKnown)
            return;
        GuideUI.Instance?.SetLightButton("FightUI", button, true, words, angle, 0, true, false, true, true);

        // What the battle has brought stays in the light.
        GuideUI.Instance?.LetWait();
    }
}
