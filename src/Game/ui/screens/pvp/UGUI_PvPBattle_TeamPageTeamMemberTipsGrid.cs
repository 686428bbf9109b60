/*
 * Draws a place only when something in its remembered state has changed. The team page calls
 * Attach for its places in turn and pauses after a fighter for whom it returns true, so that new
 * ones appear one by one. ClearTeamMember forgets the state before another team is shown.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A place in the team, with the hero of whoever has taken it.</summary>
public sealed class UGUI_PvPBattle_TeamPageTeamMemberTipsGrid : HeroCardCell
{
    public SceneObject mHero = null!;
    public SceneObject mChangeCardButtonObj = null!;
    public SceneObject mKickOutButtonObj = null!;
    public Label mHeroFightingCapacityLabel = null!;
    public Label mFighterNameLabel = null!;

    /// <summary>
    /// Null means that nothing has been drawn, so the next Attach draws even an empty place.
    /// </summary>
    private (string? UUID, int Hero, int Power, bool IsLeader, bool IsLed, bool IsClosed)? shown;

    public FightGame.FighterInfo? MyFighterInfo { get; private set; }

    /// <param name="isLed">The player leads the team.</param>
    /// <returns>Whether anything new is seen.</returns>
    public bool Attach(FightGame.FighterInfo? fighter, bool isLeader, bool isLed, bool isClosed)
    {
        // The first card stands for the player; without one the hero stays hidden.
        var hero = fighter?.Cards.FirstOrDefault();
        var now = (fighter?.UUID, hero?.CardID ?? 0, fighter?.BattlePoint ?? 0, isLeader, isLed, isClosed);
        // Set before the early return, so that kicking uses the latest fighter even if nothing is
        // redrawn.
        MyFighterInfo = fighter;
        if (shown == now)
            return false;
        shown = now;
        mHero.SetActive(hero is { CardID: > 0 });
        mChangeCardButtonObj.SetActive(fighter is not null && fighter.UUID == Global.player?.UUID);
        mKickOutButtonObj.SetActive(fighter is not null && isLed && !isLeader);
        mHeroFightingCapacityLabel.Text = fighter is null ? "" : $"Team Vemt: {fighter.BattlePoint:N0}";
        // A closed place is named as such before it is looked at as an empty one.
        mFighterNameLabel.Text = isClosed ? "<color=#ff8070>Close</color>"
            : fighter is null ? $"<color=#b9c9ee>{(isLed ? "Invite somebody, or start" : "Waiting for somebody…")}</color>"
            : Label.Plain(fighter.Name) + (isLeader ? "\n<color=#ffd65a>Captain</color>" : "");
        if (hero is not { CardID: > 0 })
            return true;
        // A copy of the hero's look, with the quality and stars of this player's card.
        var look = HeroLook.Of(hero.CardID) with { Quality = hero.Quality, Star = hero.Star };
        ShowBody(look);
        mQualification.Show(HeroLook.AptitudeMarkOf(look.Grade + 1), isNativeSize: true);
        mName.Show(look.ColouredName);
        mLevel.Show($"Lv.{hero.Level}");
        return true;
    }

    public void ClearTeamMember()
    {
        (shown, MyFighterInfo) = (null, null);
        mHero.SetActive(false);
        mKickOutButtonObj.SetActive(false);
        mChangeCardButtonObj.SetActive(false);
        mFighterNameLabel.Text = mHeroFightingCapacityLabel.Text = "";
    }
}
