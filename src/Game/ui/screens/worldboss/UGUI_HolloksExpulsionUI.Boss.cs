/*
 * Runs the boss page: opening it, starting a fight, sweeping, and showing what the server answers.
 * onClickBoss sends two requests and notes that it asked; the page itself switches on when the
 * info about the boss arrives, and the ranking handler of the class fills the list of damage. The
 * info is kept in mBossInfo, from which onClickFightBoss takes the stage. A sweep passes the VIP
 * gate and a confirming box before it is sent, and its answer leads to asking for event and boss
 * anew.
 */
using ClientCore;
using Engine;
using static ClientCore.HolloksExpulsion;

namespace Game;

// The boss himself: how he stands, who has hurt him most, and the fight.
public partial class UGUI_HolloksExpulsionUI
{
    /// <summary>
    /// Rows of the damage ranking on the boss page; ShowBest takes that many from the front of the
    /// list.
    /// </summary>
    private const int BestShown = 5;

    private const string Away = "Boss doesn't appear yet.";

    private static readonly FeatureGate sweep = new(SystemOnOffManager.EVipPrivilege.VIP_HolloksExpulsionRaid, "You have not reached VIP {0} yet, please top up to level up VIP.");
    private static readonly Refusals<SysError> sweepRefusals = new("System error.") { [SysError.E_NotOpen] = Away };

    public SceneObject mBossPage = null!;
    public SceneObject mRaidBtn = null!;
    public Image[] mBossRemainTimeImages = null!;
    public UGUI_HeroModelTexture mBossImage = null!;
    public Label mBossLevel = null!;
    public Label mBossLifeText = null!;
    public Image mBossLifeBar = null!;
    public Label mBossName = null!;
    public Label mBossType = null!;
    public Image mBossQualification = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualificationSprs = null!;
    public SceneObject mBossPageDamageRank = null!;
    public GridLayout mDamageRankGrid = null!;
    public SceneObject mDamageRankElement = null!;
    public cardDrawLimitRankElement mSelfBossDamageElement = null!;

    /// <summary>What an attack is worth that does as much harm as one expects of the team.</summary>
    public Label mBossRewardLabel = null!;
    public UGUI_HolloksExpulsionRaidResult mRaidFinishPage = null!;

    /// <summary>
    /// Stays null until an answer has been accepted, and the fight button does nothing until then.
    /// It is stored even when the answer says that the boss is away.
    /// </summary>
    private BossInfo? mBossInfo;

    /// <summary>The city asks how he stands, too.</summary>
    private bool isBossAsked;

    public void onClickBoss()
    {
        // The pattern fails for a null mInfo too, so a click before the first event answer gives
        // the same notice.
        if (mInfo is not { BossOpened: true })
        {
            Message.Instance.sendNotice(Away);
            return;
        }

        // Has to be set before the answer comes: while the page is off,
        // onGetHolloksExpulsionBossInfo drops an answer that finds this false.
        isBossAsked = true;
        Client?.getHolloksExpulsionBossInfo();
        Client?.getHolloksExpulsionChallengeRankingInfo(RankType.RT_BossDamage);
    }

    public void onClickCloseBoss()
    {
        mBossImage.ClearModel();
        mBossPage.SetActive(false);
    }

    public void onClickFightBoss()
    {
        // Without attempts the click becomes a request for the price, whose answer opens the
        // purchase box.
        if (!HasAttempts)
        {
            onClickBuyRemainTime();
            return;
        }

        if (mBossInfo is not { } boss)
            return;
        UIManager.Instance.Open(new UGUI_FormationFightUI.Arguments(new WorldBossErrand { Stage = boss.BossID }));
    }

    public void onClickRaid()
    {
        // A closed gate turns the box into an offer of the VIP page. Without an mInfo the last
        // damage reads 0 and the last contribution stays empty.
        Message.Instance.sendMessageBox(!sweep.IsOpen
            ? new sMessageBoxInfo { szContent = sweep.Reason, szOkBtnText = "Top up", callback = onClickChangeToVipPage }
            : new sMessageBoxInfo
            {
                szContent = "<size=26>Are you sure you want to spend one challenge attempt on a sweep?\n" +
                    "Rewards are sent based on the damage you did last time\n" +
                    $"Damage of last time: <color=#FFE546>{setDamageString(mInfo?.LastBossDamage ?? 0)}</color>\n" +
                    $"Contribution of last time: <color=#FFE546>{mInfo?.LastBossScore:N0}</color></size>",
                callback = onConfirmRaidBoss,
            });
    }

    public void onConfirmRaidBoss(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            Client?.holloksExpulsionRaidsBoss();
    }

    public void onClickChangeToVipPage(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            UIManager.Instance.OpenUIAsync("VIPUI");
    }

    public void onClickCloseRaidResult() => mRaidFinishPage.SetActive(false);

    [Hears]
    public void onGetHolloksExpulsionBossInfo(BossInfo bossInfo)
    {
        // An answer is taken when this window asked for it or the page is already on; otherwise it
        // would open the page unbidden.
        if (!isBossAsked && !mBossPage.IsSwitchedOn)
            return;
        isBossAsked = false;
        mBossInfo = bossInfo;
        var boss = CardTemplateSet.Instance.getCardTemplate(bossInfo.CardID);
        if (!bossInfo.Opened || boss.ID < 0)
        {
            Message.Instance.sendNotice(Away);
            return;
        }

        var look = HeroLook.Of(boss);
        // The cast keeps this from being a division of whole numbers, which would give 0 for any
        // life below the full one. 250 of 1000 gives 0.25, shown as 25.00%; a MaxLife of 0 gives
        // 0.
        var share = bossInfo.MaxLife > 0 ? (float)bossInfo.CurLife / bossInfo.MaxLife : 0;
        mBossPage.SetActive(true);
        mBossImage.LoadHeroModle(boss.ID, false);
        mBossLevel.Text = $"Lv.{bossInfo.Level}";
        mBossLifeText.Text = FormattableString.Invariant($"{100 * share:0.00}%");
        mBossLifeBar.FillAmount = share;
        mBossName.Text = boss.Name;
        mBossType.Text = boss.Description;
        mBossQualification.ShowOneOf(mQualificationSprs, look.Grade, isNativeSize: true);
        mBossRewardLabel.Text = $"{bossInfo.BaseScore:N0}";
    }

    [Hears(nameof(Client.OnHolloksExpulsionRaidsBoss))]
    public void onHolloksExpulsionRaidBoss(SysError result, int curScore, int score, long totalDamage, List<Card> cards)
    {
        switch (result)
        {
            case SysError.E_NoEnoughChallengeNum:
                Client?.getHolloksExpulsionChallengePrice();
                return;
            case SysError.E_Cannot:
                Message.Instance.sendNotice("The boss has leveled up. Please challenge the boss of the current level again.");
                // Off until the event answer requested by Ask below sets the button again from
                // LastBossDamage.
                mRaidBtn.SetActive(false);
                break;
            default:
                // Tell returns true for a refusal, which ends here without the result panel.
                if (sweepRefusals.Tell(result))
                    return;
                mRaidFinishPage.showHolloksExpulsionPage(cards, score, totalDamage);
                break;
        }

        // Reached after a sweep and after a change of level alike, since attempts, last damage and
        // the boss himself may differ by now.
        Ask();
        onClickBoss();
    }
}
