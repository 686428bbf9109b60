/*
 * Plays the ways on which a team is changed before a battle, from the city to the start of the
 * dungeon, with a CityStage that runs the client against the world. Two tests go through
 * OpenTeamBeforeBattle to the window before a fight, where heroes trade places or an empty place
 * is filled; the third changes the main team from the city and follows the windows back. Answers
 * arrive with a delay, so steps wait with Until, UntilOpen or UntilText before they read or press
 * something.
 */
namespace Game.Tests;

/// <summary>Teams on the way to a battle, against the world.</summary>
public sealed class TeamRoadTests : IDisposable
{
    private readonly CityStage city = new("FightFontUI", "BossWarningUI");

    private HeadlessGame Game => city.Game;

    public void Dispose() => city.Dispose();

    [Fact]
    public void TheChangedTeamFights()
    {
        var window = OpenTeamBeforeBattle();
        // Kept before the drag, because afterwards the second place holds somebody else.
        var second = window.mheros[1].MyCard!;
        Game.Look();
        // Drags the second hero onto the first place. The places lie 204 apart, at -518, -314 and
        // -110, and the move is made in two steps before the release.
        Game.Press(-314, 40);
        Game.Move(-400, 40);
        Game.Move(-518, 40);
        Game.Release(-518, 40);
        Game.Until(() => window.mheros[0].MyCard?.Index == second.Index);
        Game.Click("fightBtn");
        Game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        // The order in the window has to reach the dungeon, where the first role must be the hero
        // who was dragged.
        Assert.Equal(second.ID, DungeonManager.Instance.mTeamRoles.Values.First().mCardID);
    }

    /// <summary>Nobody has to go back to the city for that.</summary>
    [Fact]
    public void AnEmptyPlaceIsFilledJustBeforeTheBattle()
    {
        Game.Tell("grant 9,100010");
        // Empties the third place in the world. This has to happen before the window is opened,
        // since the window shows what the world tells it.
        Game.Change("Ann", static state => state.Formations[0][2] = -1);
        var window = OpenTeamBeforeBattle();
        Game.Look();
        Game.Click(-110, 40);
        Game.UntilOpen("HeroSetFormationUI");
        Game.Click("100010");
        Game.Until(() => window.mheros[2].MyCard?.ID == 100010);
        // Read before the equipment changes hands, as the changed number is the sign that the new
        // hero has received it.
        var unarmed = window.mBattlePointLabel.Text;
        HandOver();
        Game.Until(() => window.mBattlePointLabel.Text != unarmed);
        Game.Click("fightBtn");
        Game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        Assert.Contains(DungeonManager.Instance.mTeamRoles.Values, static hero => hero.mCardID == 100010);
    }

    [Fact]
    public void AnotherHeroJoinsTheMainTeam()
    {
        city.Game.Tell("grant 9,100010");
        // The hero was granted behind the client's back, so its cards are asked to update before
        // the windows use them.
        ClientData.CardsData.CardsDataChange();
        Game.Click("06_HeroFormation_Btn");
        Game.UntilOpen("FormationMainUI");
        var team = UIManager.Instance.getUI<UGUI_FormationMainUI>("FormationMainUI")!;
        Game.Until(() => team.mLevel.Text.Length > 0);
        Game.Click("1");
        // The hero who makes room has to be noted now; after the change the slot names the new
        // one.
        var former = ClientData.CardsData.GetCardByIndex(UGUI_FormationMainUI.mInfos![1].CardIndex)!;
        Game.Click("change");
        Game.UntilOpen("HeroSetFormationUI");
        var list = UIManager.Instance.getUI<UGUI_HeroSetFormationUI>("HeroSetFormationUI")!;
        UGUI_HeroCard? free = null;
        // The list fills up gradually, so cells without a card are skipped until one appears whose
        // notice is off, which marks a hero who can be taken.
        Game.Until(() => (free = list.heroGrid.Object.GetInChildren<UGUI_HeroCard>().FirstOrDefault(static h => h.CardInfo is not null && !h.mNotice!.IsActive)) is not null);
        var chosen = free!;
        Game.Click($"{chosen.CardInfo!.ID}");
        Game.UntilOpen("FormationMainUI");
        Game.Until(() => UGUI_FormationMainUI.mInfos![1].CardIndex == chosen.CardInfo.Index);
        Assert.Equal(1, UGUI_FormationMainUI.openPostion);
        Game.UntilText($"Lv.{chosen.CardInfo.Level}");

        // She would stand there unarmed, while the one who has made room keeps what he wears.
        Game.UntilText($"{former.Name}, who isn't in your team, wears 3 pieces");
        HandOver();
        // The three pieces named in the text must now be worn by the new hero; a slot whose item
        // has the index -1 counts as empty.
        Game.Until(() => ClientData.CardsData.GetCardByIndex(chosen.CardInfo.Index)!.Equipments.Values.Count(static slot => slot.item is { Index: not -1 }) == 3);
        Assert.Null(Message.Instance.Shown);

        Game.Click("formation");
        Game.UntilOpen("FormationFightUI");
        Game.Until(static () => UIManager.Instance.getUI("FormationMainUI") is null);
        // Opened from the main team, the same window has no battle to start and so offers no
        // "Fight". Closing it brings back the window that it replaced.
        Assert.DoesNotContain("Fight", Game.Texts);
        Game.Click("closeBtn");
        Game.UntilOpen("FormationMainUI");
        Game.Click("closeButton");
        Game.UntilOpen("MainUI");
    }

    /// <summary>
    /// Accepts the offer to pass on the equipment. The text is awaited first, because the button
    /// belongs to a question that appears later.
    /// </summary>
    private void HandOver()
    {
        Game.UntilText("Hand over");
        Game.Click("okBtn");
    }

    private UGUI_FormationFightUI OpenTeamBeforeBattle()
    {
        Game.Click("StoryBtn");
        Game.UntilText("The Broken Gate");
        Game.Click("1001001");
        Game.UntilText("See who came through.");
        Game.Click("formationBtn");
        Game.UntilOpen("FormationFightUI");
        var window = UIManager.Instance.getUI<UGUI_FormationFightUI>("FormationFightUI")!;
        // The window is open before its heroes are known. The second place is awaited because one
        // test leaves the third empty, and waiting for that one would not end.
        Game.Until(() => window.mheros[1].MyCard is not null);
        return window;
    }
}
