/*
 * Drives the event's map: attempts, markers of the dungeons, the secret dungeon with its
 * countdown, the boss, and the way into a fight. OpenWindow resets pages and tabs and asks the
 * server; onGetHolloksExpulsionInfo stores the answer in the shared mInfo and then redraws
 * everything from it. Entering a dungeon requires an attempt; without one the price is asked for,
 * confirmed in a box and paid, after which the event is asked for again. OnFrame does nothing but
 * count down the secret dungeon.
 */
using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.HolloksExpulsion;

namespace Game;

/// <summary>
/// Where everybody gathers against the boss of all players: a map with him and the dungeons around him, what the player has done
/// today, and the way into the fight.
/// </summary>
public sealed partial class UGUI_HolloksExpulsionUI : UGUI_UIBase
{
    private const int RuleID = 31;

    /// <summary>How far from the middle of the map a dungeon can lead.</summary>
    private const int MapHalf = 350;

    private static readonly Refusals<SysError> purchaseRefusals = new("System error. Please buy it again.")
    {
        [SysError.E_NoEnoughNum] = "No more exchanges remaining today. Upgrade your VIP level to receive more exchange attempts.",
    };

    public Label mTimeLabel = null!;
    public Image[] mRemainTimeImages = null!;
    public Button mRemainTimeBuyImg = null!;
    public Rect mMapRect = null!;
    public UGUI_HXDungeonElement mDungeonElement = null!;
    public UGUI_HXDungeonElement mBossElement = null!;
    public UGUI_HXDungeonElement mSecretDungeonElement = null!;
    public GridLayout mVemtHeroGrid = null!;
    public SceneObject mVemtHeroElement = null!;
    public Label mSelfCreditLabel = null!;
    public Label mSelfDamageLabel = null!;
    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;

    /// <summary>When the secret dungeon closes.</summary>
    private double secretEnd;

    /// <summary>
    /// False also while mInfo is null, so before the first answer nothing can be entered.
    /// </summary>
    private bool HasAttempts => mInfo is { CurChallengeNum: > 0 };

    /// <summary>Damage in few digits.</summary>
    public static string setDamageString(long nDamage) => nDamage switch
    {
        > 10_000_000 => $"{nDamage / 1_000_000}M",
        > 10_000 => $"{nDamage / 1000}K",
        _ => $"{nDamage}",
    };

    /// <summary>What the heroes of the team who are worth more added to the contribution.</summary>
    public static string BonusOfTeam()
    {
        // Works without an open window, since mInfo is static. Bonuses of 0.25 and 0.5 give
        // +75.00%; no battle, no event or no wanted hero gives an empty text.
        var sum = Global.battleData?.Team.Sum(static card => mInfo?.RecommendCards.GetValueOrDefault(card.ID) ?? 0) ?? 0;
        return sum > 0 ? FormattableString.Invariant($"+{100 * sum:.00}%") : "";
    }

    /// <summary>The hero is worth more against the boss and around him.</summary>
    internal static bool IsWanted(int hero) => mInfo?.RecommendCards.GetValueOrDefault(hero) > 0;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // Below the pages, which need its room.
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = mBossPage.SiblingIndex;
        mRuleText.Text = SystemExplainSet.Instance.getSystemExplain(RuleID).RuleContent;
        foreach (var page in (ReadOnlySpan<SceneObject>)[mRulePage, mBossPage, mRewardPage, mRankPage, mDamageRankPage, mRaidFinishPage.Object])
            page.SetActive(false);
        // Set back together with the pages, so that each opens on its first tab and no dot is left
        // from an earlier visit; the answers requested below light the dots again.
        curRewardTip = curRankTip = curDamageRankTip = 0;
        canClaimGoals = canClaimKills = false;
        ShowHints();
        // Must be off before the event answer comes, because ShowSecret takes a marker that is on
        // as already announced.
        mSecretDungeonElement.SetActive(false);
        Ask();
        Client?.getHolloksExpulsionScoreRewardsInfo();
        Client?.getHolloksExpulsionBossKilledRewardsInfo();
    }

    public void onClickExit() => LeadBack();

    public void onClickRule() => mRulePage.SetActive(true);

    public void onCloseRule() => mRulePage.SetActive(false);

    public void onClickDungeon(UGUI_HXDungeonElement marker)
    {
        // The name of a marker is the number of its dungeon, written by ShowDungeons.
        var dungeon = int.Parse(marker.Object.Name, CultureInfo.InvariantCulture);
        // A closed dungeon, an unknown one and a missing mInfo all lead to the notice.
        if (mInfo?.Dungeons.GetValueOrDefault(dungeon) == true)
            Enter(dungeon);
        else
            Message.Instance.sendNotice("Win the dungeon before it first.");
    }

    /// <summary>
    /// The 0 for a missing mInfo does not reach a dungeon, since Enter finds no attempts in that
    /// case.
    /// </summary>
    public void onClickSecret() => Enter(mInfo?.AwardDungeonID ?? 0);

    public void onConfirmGotoSecret(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            onClickSecret();
    }

    public void onClickBuyRemainTime()
    {
        if (!HasAttempts)
            Client?.getHolloksExpulsionChallengePrice();
    }

    public void buyChallengeNumCallback(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            Client?.buyHolloksExpulsionChallengeNum();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!mSecretDungeonElement.Object.IsSwitchedOn)
            return;
        var left = Clock.SecondsUntil(secretEnd);
        // Switches the marker off when the time has run out, which also ends the countdown from
        // the next frame on.
        mSecretDungeonElement.SetActive(left > 0);
        mSecretDungeonElement.mTime.Show(UIManager.Instance.ShowTimeBySecond(left));
    }

    private void Ask() => Client?.getHolloksExpulsionInfo();

    private void Enter(int dungeon)
    {
        // Dungeons and the secret dungeon both pass through here, so the check for attempts covers
        // both.
        if (!HasAttempts)
        {
            onClickBuyRemainTime();
            return;
        }

        UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { Errand = new BossStageErrand { Stage = dungeon } });
    }

    /// <summary>
    /// Stores the answer before anything is drawn, because onClickBoss, reached through ShowBoss,
    /// reads mInfo. An event that is not valid closes the window instead.
    /// </summary>
    [Hears]
    public void onGetHolloksExpulsionInfo(Info info)
    {
        (mInfo, remainTimes) = (info, info.CurChallengeNum);
        if (!info.Valid)
        {
            onClickExit();
            return;
        }

        mTimeLabel.Text = info.getFormatedTimeString(Global.hasServerZone);
        mSelfCreditLabel.Text = $"{info.SelfCreditNumber:N0}";
        // Shortening cuts and does not round: 25,999 becomes 25K, while 10,000 is still written
        // out.
        mSelfDamageLabel.Text = setDamageString(info.SelfDamageNumber);
        // A sweep repeats the last attack, so the button needs one that did damage.
        mRaidBtn.SetActive(info.LastBossDamage > 0);
        ShowAttempts(info.CurChallengeNum);
        ShowWanted(info);
        ShowDungeons(info);
        ShowSecret(info);
        ShowBoss(info);
    }

    /// <summary>
    /// Also the answer when a sweep was refused for want of attempts.
    /// </summary>
    [Hears]
    public void onGetHolloksExpulsionChallengePrice(int price)
    {
        UIManager.Instance.TellOnce();
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = $"Not enough challenge attempts. Do you want to spend {price:N0} Diamonds to buy?",
            callback = buyChallengeNumCallback,
        });
    }

    [Hears]
    public void onBuyHolloksExpulsionChallengeNum(SysError result)
    {
        // Tell is false after a purchase that went through, and only then are the new attempts
        // fetched.
        if (!purchaseRefusals.Tell(result))
            Ask();
    }

    private void ShowAttempts(int left)
    {
        // The map and the boss page show the same attempts. With 2 left of 3 marks, the first two
        // look normal and the third is grey.
        foreach (var marks in (ReadOnlySpan<Image[]>)[mRemainTimeImages, mBossRemainTimeImages])
        {
            for (var i = 0; i < marks.Length; i++)
                marks[i].Look = i < left ? null : Looks.Grey;
        }

        mRemainTimeBuyImg.SetActive(left < 1);
    }

    private void ShowWanted(Info info)
    {
        var wanted = info.RecommendCards.Where(static hero => hero.Value > 0).Select(static hero => (Hero: CardTemplateSet.Instance.getCardTemplate(hero.Key), Bonus: hero.Value));
        // Heroes whose template has a negative ID are left out.
        UIManager.Instance.Fill(mVemtHeroGrid, mVemtHeroElement, "hero", wanted.Where(static one => one.Hero.ID >= 0),
            static (UGUI_HXVemtHeroElement cell, (CardTemplate Hero, float Bonus) one) => cell.Attach(one.Hero, one.Bonus));
    }

    private void ShowDungeons(Info info)
    {
        // Removes the markers of the last answer, told from other children by a number as their
        // name. The array is made first, because destroying markers changes the children being
        // walked through.
        foreach (var earlier in mDungeonElement.Object.Parent!.Children.Where(marker => int.TryParse(marker.Name, out _)).ToArray())
            earlier.DestroyNow();
        mDungeonElement.SetActive(false);
        foreach (var (id, isOpen) in info.Dungeons)
        {
            if (DungeonSet.Instance.getDungeon(id) is not { ID: >= 0 } dungeon)
                continue;
            var marker = UIManager.Instance.AddChildElementByTemplete(mDungeonElement.Object, $"{id}").Get<UGUI_HXDungeonElement>()!;
            marker.Show(dungeon, isOpen);
            marker.mTip.SetActive(info.FinishedDungeons.Contains(id));
            // Moves the map opposite to the dungeon to bring it to the middle: a PosX of 500 is
            // limited to 350 and gives -350. The last open dungeon wins. With the boss present,
            // ShowBoss sets the position instead.
            if (isOpen && !info.BossOpened)
                mMapRect.Position = -new Vector2(Math.Clamp(dungeon.PosX, -MapHalf, MapHalf), Math.Clamp(dungeon.PosY, -MapHalf, MapHalf));
        }
    }

    private void ShowSecret(Info info)
    {
        var isOpen = info is { AwardDungeonID: > 0, AwardDungeonLeftTime: > 0 };
        // Read before the marker is switched below, as it tells whether the secret dungeon was
        // already shown.
        var isKnown = mSecretDungeonElement.Object.IsSwitchedOn;
        mSecretDungeonElement.SetActive(isOpen);
        if (!isOpen)
            return;
        // The remaining seconds become an end on the local clock, so OnFrame can count down
        // without asking the server.
        secretEnd = Clock.RealTime + info.AwardDungeonLeftTime;
        mSecretDungeonElement.Show(DungeonSet.Instance.getDungeon(info.AwardDungeonID), true);
        mSecretDungeonElement.mTime.Show(UIManager.Instance.ShowTimeBySecond(info.AwardDungeonLeftTime));
        // Later answers renew time and marker but do not bring the box up again.
        if (isKnown)
            return;
        WhileOpen.Add(Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = "Secret Boss Coming!", szOkBtnText = "GO", IsUnexpected = true, callback = onConfirmGotoSecret,
        }));
    }

    private void ShowBoss(Info info)
    {
        var boss = CardTemplateSet.Instance.getCardTemplate(info.BossCardID);
        mBossElement.SetActive(boss.ID >= 0);
        if (boss.ID < 0)
            return;
        mBossElement.Show(HeroLook.Of(boss).Head, info.BossOpened);
        mBossElement.mTime.Show($"Open: {TimeOf(info.BossBeginTime)}~{TimeOf(info.BossEndTime)}");
        if (!info.BossOpened)
            return;
        mMapRect.Position = Vector2.Zero;
        // Used up by the first answer that finds the boss present, so later ones don't open his
        // page again. While he is away the method has already returned and the wish stays.
        if (OpenBossPage)
            onClickBoss();
        OpenBossPage = false;

        // Takes minutes since midnight: 1230 gives 20:30.
        static string TimeOf(int minute) => $"{minute / 60:00}:{minute % 60:00}";
    }
}
