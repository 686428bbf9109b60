/*
 * Adapts a stage to the city search, with its own ticket, map and home screen. Start and Report
 * use the search's own messages to the server instead of the inherited ones. Guides feeds both
 * HasBonus and BonusOn, and by default it names no heroes, so no bonus appears.
 */
using ClientCore;

namespace Game;

/// <summary>A battle on the way of a city search.</summary>
public sealed class CitySearchErrand : StageErrand
{
    public override DungeonInfoType PageKind => DungeonInfoType.T_VesmarSearch;

    public override bool CanBeSwept => false;

    public override string Ticket => "Icon/e_searchticket";

    public override MapType Map => MapType.MT_VesmarSearch;

    public override string Home => "VesmarSearchUI";

    public override bool CanBeRepeated(bool isWon) => false;

    /// <summary>The heroes who bring more points from here, and how many times as many.</summary>
    public (IReadOnlyList<int> Heroes, float Rate) Guides { get; init; } = ([], 1);

    public override bool HasBonus(int heroID) => Guides.Heroes.Contains(heroID);

    /// <summary>
    /// Needs a guide in the team of the current battle, and gives an empty text for other rewards.
    /// A Rate of 1.5 becomes 100 * 0.5, shown as "+50%".
    /// </summary>
    public override string BonusOn(AttributeType reward) =>
        reward == AttributeType.AT_VesmarSearchPoint && Global.battleData?.Team.Exists(hero => HasBonus(hero.ID)) == true ? $"+{100 * (Guides.Rate - 1):0}%" : "";

    public override void Start(Client client, List<int> team) => Ask(new C2S_StartVesmarSearchDungeon { DungeonID = Stage, CardIndex = team });

    public override void Report(Client client, BattleResult result) =>
        client.finishVesmarSearchDungeon(result.IsWon, result.StarFlags, result.Broken, result.UUID, result.Record);
}
