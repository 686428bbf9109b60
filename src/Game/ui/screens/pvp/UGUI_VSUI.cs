/*
 * Fills the cells of both teams, sets the titles from the player's point of view and runs the
 * countdown. The two public methods differ in where the teams come from, which method of a cell
 * takes a member and what follows; both hand this to Begin.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows both teams while the seconds before a battle are counted.</summary>
public partial class UGUI_VSUI : UGUI_UIBase
{
    internal const string OurColour = "#8fd0ff";
    internal const string TheirColour = "#ff9a80";

    private const string Ours = $"<color={OurColour}>Your team</color>";
    private const string Theirs = $"<color={TheirColour}>Their team</color>";

    private UGUI_PvPBattle_BattleCountDownPageTipsGrid[] mBlueBattleCountDownPageTips = null!;
    private UGUI_PvPBattle_BattleCountDownPageTipsGrid[] mRedBattleCountDownPageTips = null!;
    private Label mBlueTitle = null!;
    private Label mRedTitle = null!;
    private Label mTask = null!;
    private Label mCountDownNumLabel = null!;
    private TweenScale mCountDownNumLabelTweenScale = null!;

    internal static string ColourOf(BattleGame.FighterInfo fighter) => fighter.UUID == Global.player?.UUID ? OurColour : TheirColour;

    /// <summary>For a battle between players: the first side stands on the left.</summary>
    public void ShowBattleCountDownPage(BattleGame.GameInfo theGameInfo)
    {
        // The list holds one side after the other: with 3 a side, the first three fighters are
        // blue and the rest red.
        var (blue, red) = (theGameInfo.FighterInfos.Take(theGameInfo.MaxFighterPerSide), theGameInfo.FighterInfos.Skip(theGameInfo.MaxFighterPerSide));
        // A player on the right keeps that side; only the titles and their colours change places.
        var isBlue = blue.Any(static fighter => fighter.UUID == Global.player?.UUID);
        mTask.Text = LobbyKind.All.Values.First(kind => kind.Game == theGameInfo.GameType).Description;
        Begin(isBlue, cell => cell.SelfAttach, blue, red, BattleManager.Instance.RealStartBattle);
    }

    /// <summary>For a battle over lanes.</summary>
    /// <param name="begin">Called once, when the time is over.</param>
    public void ShowBattleCountDownPageByTower(Action begin)
    {
        // Only the last DAEnemyHero action counts. Without battle data or such an action the red
        // cells are attached to nothing.
        var enemies = Global.battleData?.Actions.OfType<Dungeon.DAEnemyHero>().LastOrDefault()?.Monsters ?? [];
        Begin(true, cell => cell.AttachByTower, Global.battleData?.Team ?? [], DungeonManager.CardsOf(enemies), begin);
    }

    /// <summary>
    /// T is a class so that a cell beyond the end of its team can be given null, which clears what
    /// an earlier battle left to the cell's own method.
    /// </summary>
    private void Begin<T>(
        bool isBlue, Func<UGUI_PvPBattle_BattleCountDownPageTipsGrid, Action<T?>> attach, IEnumerable<T> blue, IEnumerable<T> red, Action then) where T : class
    {
        (mBlueTitle.Text, mRedTitle.Text) = isBlue ? (Ours, Theirs) : (Theirs, Ours);
        foreach (var (cells, team) in new[] { (mBlueBattleCountDownPageTips, blue.ToArray()), (mRedBattleCountDownPageTips, red.ToArray()) })
        {
            foreach (var (i, cell) in cells.Index())
                attach(cell)(team.ElementAtOrDefault(i));
        }

        // Ends a countdown that still runs from an earlier call, which would otherwise call its
        // own follow-up too.
        StopRoutines();
        Run(CountDown.Run(mCountDownNumLabel, mCountDownNumLabelTweenScale, () =>
        {
            CloseSelf();
            then();
        }));
    }
}
