using ClientCore;

namespace Game;

// The ways into the first battles and to the first heroes.
public abstract partial class FirstSteps
{
    /// <summary>Whom the first stages give enough shards for.</summary>
    protected const int Latecomer = 100008;

    protected const string ModifyTeam = "Tap \"Team\" to add character or modify your team list.";

    protected void LightCampaign() => Light("MainUI", "StoryBtn", 180, "Tap Battle to enter the stage battle, or watch the story scene.");

    protected void LightStage(int id, string tips) => Light("DungeonSceneUI", $"{id}", 180, tips);

    protected void LightHeroes(string tips) => Light("MainUI", "05_Hero_Btn", 180, tips);

    /// <summary>Points at a place of the team that waits for somebody.</summary>
    protected void LightPlace(int place) => Light("FormationMainUI", $"{place}", 0, "Tap Empty Positions to add partners to the team.");

    /// <summary>Points at one of all heroes, or at another one where the player doesn't have that one.</summary>
    protected void LightHero(int wanted, string tips) => LightOneOf(ClientData.CardsData.Cards, wanted, "HeroListingUI", 180, tips);

    /// <summary>Points at a hero who may join the team.</summary>
    protected void LightFreeHero(int wanted)
    {
        var team = UGUI_FormationMainUI.mInfos ?? [];
        LightOneOf(ClientData.CardsData.Cards.Where(hero => !team.Exists(slot => slot.CardIndex == hero.Index)), wanted, "HeroSetFormationUI", 0, "");
    }

    private void LightOneOf(IEnumerable<Card> heroes, int wanted, string window, int angle, string tips)
    {
        var ids = heroes.Select(static hero => hero.ID).ToList();
        if (ids.Count > 0)
            Light(window, $"{(ids.Contains(wanted) ? wanted : ids[0])}", angle, tips);
    }
}
