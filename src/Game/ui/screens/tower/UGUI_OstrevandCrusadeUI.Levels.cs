using ClientCore;
using Engine;
using static ClientCore.Dungeon.Type;

namespace Game;

// The ladder of levels, and the way into the next one.
public partial class UGUI_OstrevandCrusadeUI
{
    private const string Sweep = "Sweep";
    private const string Challenge = "Challenge";
    internal const string AllCleared = "All stages are cleared.";

    /// <summary>So many levels are in view at once.</summary>
    private const int InView = 4;

    private static readonly Refusals<SysError> resetRefusals = new("There are no more resets left for your current VIP level.");

    public Label mTotalStarNum = null!;
    public RecycledList mStageScroll = null!;
    public UGUI_OstrevandCrusadeElement mElement = null!;

    /// <summary>Says what the button does: it fights, or sweeps what was won well before.</summary>
    public Label mFightBtnText = null!;

    /// <summary>The player's team with what it has left.</summary>
    public GridLayout mTeamGrid = null!;
    public UGUI_EndlessTowerHeroTipsGrid mTeamElement = null!;

    /// <summary>The one that was brought into view last.</summary>
    private int nextLevel = -1;

    /// <summary>The first level first.</summary>
    private List<Dungeon.MetaData> mDungeons = [];

    /// <summary>The next level; what it costs is told before the fight.</summary>
    private Dungeon.Detail? mDetail;

    private List<int> team = [];
    private List<Card> heroes = [];

    public void onClickFight()
    {
        if (mInfo is not { } info)
            return;
        if (mFightBtnText.Text != Challenge)
        {
            onClickRaid();
            return;
        }

        if (info.CurDungeonID == -1)
        {
            Message.Instance.SendMessageBoxNotice(AllCleared);
            return;
        }

        LeadTo(new UGUI_FormationFightUI.Arguments(new CrusadeErrand()) { mBattleUseVitality = mDetail?.Vitality ?? 0 });
    }

    [Hears(nameof(Client.OnGetDungeonsByType))]
    public void onGetdungeonByType(Dungeon.Type type, List<Dungeon.MetaData> dungeons)
    {
        if (type != T_OstrevandCrusade)
            return;
        mDungeons = dungeons;
        mStageScroll.Count = dungeons.Count;
        mStageScroll.Fill = onDungeonScrollCallback;

        // The first level stands at the lower end, and the next one comes into view.
        var next = Math.Min(mInfo?.CurLevel ?? 0, dungeons.Count - 1);
        mStageScroll.Refill(next == nextLevel ? null : Math.Max(0, dungeons.Count - 1 - next - InView / 2));
        nextLevel = next;
        mTotalStarNum.Text = $"x{dungeons.Sum(static level => level.Star)}";
    }

    [Hears(nameof(Client.OnGetDungeonInfo))]
    public void onGetDungeonInfo(Dungeon.Detail detail)
    {
        if (detail.ID == mInfo?.CurDungeonID)
            mDetail = detail;
    }

    [Hears(nameof(Client.OnGetMainTeam))]
    public void KnowTeam(List<Player.MainTeamSlotInfo> infos, int curFormationIndex, int maxFormationNum)
    {
        team = [.. infos.Select(static place => place.CardIndex)];
        ShowTeam();
    }

    [Hears(nameof(Client.OnGetEndlessTowerCards))]
    public void KnowWounds(List<Card> cards)
    {
        heroes = cards;
        ShowTeam();
    }

    private void onDungeonScrollCallback(SceneObject cell, int index)
    {
        var level = mDungeons.Count - 1 - index;
        var shown = cell.Get<UGUI_OstrevandCrusadeElement>()!;
        shown.attach(level, mDungeons[level]);
        shown.mLineRect.SetActive(index > 0);
        shown.mSelect.SetActive(mDungeons[level].ID == mInfo?.CurDungeonID);
    }

    private void ShowTeam()
    {
        var chosen = team.Select(index => heroes.Find(card => card.Index == index)).OfType<Card>();
        UIManager.Instance.Fill(mTeamGrid, mTeamElement.Object, "hero", chosen, static (UGUI_EndlessTowerHeroTipsGrid cell, Card hero) => cell.SelfAttach(hero));
    }
}
