/*
 * Runs the protection of the player's own mine, the log of what was plundered from it and the row
 * of its defenders. Buttons send requests through Client, and the methods marked Hears put the
 * answers on screen. A protection answer is kept in mProtectInfo, which the purchase question
 * reads, and turned into the end time guardEnd. ShowGuardTime, called from OnFrame, counts down to
 * it and asks for the info again when it is reached.
 */
using ClientCore;
using Engine;

namespace Game;

// What keeps others away from the player's own mine, and what they took from it.
public partial class UGUI_HuntingUI
{
    private static readonly Refusals<SysError> guardRefusals = new();

    public Label mProtectTimeLabel = null!;
    public Label mProtectNumLabel = null!;
    public SceneObject mGuarded = null!;
    public UGUI_HeroCard[] mDefenceCards = null!;
    public Label mDefenceVEMT = null!;
    public GridLayout mLogGrid = null!;
    public UGUI_MineLogElement mLogElement = null!;
    public SceneObject mNoLog = null!;

    private PillageSystem.ProtectInfo? mProtectInfo;
    /// <summary>
    /// On the scale of Clock.RealTime; null while no protection runs, which also stops the
    /// countdown.
    /// </summary>
    private double? guardEnd;

    public void onClickProtect()
    {
        // Price, duration and owned items come with the first answer; until then the click does
        // nothing.
        if (mProtectInfo is not { } info)
            return;
        var price = info.ItemNumOwned < 1 ? $"spend {info.Price:N0} Diamonds to obtain protection" : "use items to obtain protection";
        // Time is in seconds, so 28,800 is asked about as 8 hours.
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = $"Are you sure you want to {price} for {Texts.Count(info.Time / 3600, "hour")}?", callback = useProtectCallBack });
    }

    public void useProtectCallBack(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            Client?.pillageProtect();
    }

    public void onClickLog() => Client?.getPillageRecords();

    public void onClickCloseLog() => mLogPage.SetActive(false);

    public void onClickSetPillageDefenseCard() =>
        UIManager.Instance.Open(new UGUI_DungeonArrayUI.Arguments { Errand = new MineDefenceErrand() });

    [Hears]
    public void onGetPillageProtectInfo(PillageSystem.ProtectInfo info)
    {
        mProtectInfo = info;
        // CurTime is what is left, not a moment: 600 heard at 1,000 gives an end at 1,600.
        guardEnd = info.CurTime > 0 ? Clock.RealTime + info.CurTime : null;
        mGuarded.SetActive(guardEnd is not null);
        mProtectNumLabel.Text = $"{info.ItemNumOwned}";
    }

    [Hears]
    public void onPillageProtect(SysError result)
    {
        if (guardRefusals.Tell(result))
            return;
        Message.Instance.sendNotice("Success!");
        // The new end and the items left come only with this answer; nothing is reckoned here.
        Client?.getPillageProtectInfo();
    }

    [Hears]
    public void onGetPillageRecords(List<PillageSystem.Record> records)
    {
        if (!UIManager.Instance.MayOpen(mLogPage))
            return;
        mLogPage.SetActive(true);
        mNoLog.SetActive(records.Count == 0);
        UIManager.Instance.Fill(mLogGrid, mLogElement.Object, "record", records, static (UGUI_MineLogElement cell, PillageSystem.Record record) => cell.Attach(record));
    }

    /// <summary>Whoever has set no guards is defended by the main team.</summary>
    [Hears(nameof(Client.OnGetMainTeam))]
    private void OnMainTeam(List<Player.MainTeamSlotInfo> infos, int formation, int formations) => Client?.getPillageDefenseCards();

    [Hears]
    public void onGetPillageDefenseCards(List<Card> cards)
    {
        // A team shorter than the row passes null for the rest: with three cards, the fourth cell
        // gets null.
        foreach (var (slot, cell) in mDefenceCards.Index())
            cell.ShowDefender(cards.ElementAtOrDefault(slot));
        // Cards beyond the row don't count, so the sum matches the cells.
        mDefenceVEMT.Text = $"{cards.Take(mDefenceCards.Length).Sum(static card => card.BattlePoint):N0}";
    }

    [Hears]
    public void onSetPillageDefenseCards(SysError result)
    {
        if (result == SysError.E_Ok)
            Client?.getPillageDefenseCards();
    }

    private void ShowGuardTime()
    {
        if (guardEnd is not { } end)
            return;
        var left = Clock.SecondsUntil(end);
        mProtectTimeLabel.Text = UIManager.Instance.ShowTimeBySecond(left);
        if (left > 0)
            return;
        // Cleared before asking, or a request would go out every frame until the answer comes.
        guardEnd = null;
        Client?.getPillageProtectInfo();
    }
}
