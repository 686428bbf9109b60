/*
 * Shows a team by its leader's name and level and one cell a place, and keeps the team in
 * MyTeamInfo.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A team that looks for others.</summary>
public sealed class UGUI_PvPBattle_TeamRoomsTipsGrid : Component
{
    public Label mLeaderNameLabel = null!;
    public Label mLeaderLevelLabel = null!;

    /// <summary>One a place; the leader's comes first.</summary>
    public UGUI_PvPBattle_TeamRoomsPerTeamFightHeroTipsGrid[] mFightHeroInfoScripts = null!;

    public FightGame.TeamInfo? MyTeamInfo { get; private set; }

    public void Attach(FightGame.TeamInfo teamInfo)
    {
        MyTeamInfo = teamInfo;
        // False sorts before true, so the descending order brings the leader to the front; the
        // sort is stable and leaves the others as they were.
        FightGame.FighterInfo[] fighters = [.. teamInfo.Fighters.OrderByDescending(fighter => fighter.UUID == teamInfo.MasterUUID)];
        mLeaderNameLabel.Text = Label.Plain(fighters.FirstOrDefault()?.Name ?? "");
        mLeaderLevelLabel.Text = $"Lv.{fighters.FirstOrDefault()?.Level}";
        // With MaxFighterPerSide at 3, places 0 to 2 are open and those from 3 on are locked. A
        // fighter is shown by the first card alone.
        foreach (var (place, cell) in mFightHeroInfoScripts.Index())
            cell.Attach(fighters.ElementAtOrDefault(place)?.Cards.FirstOrDefault(), isLockState: place >= teamInfo.MaxFighterPerSide);
    }
}
