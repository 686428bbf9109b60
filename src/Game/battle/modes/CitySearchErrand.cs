using ClientCore;

namespace Game;

/// <summary>A battle on the way of a city search.</summary>
public sealed class CitySearchErrand : StageErrand
{
    public override DungeonInfoType PageKind => DungeonInfoType.T_VesmarSearch;

    public override bool CanBeSwept => false;

    public override MapType Map => MapType.MT_VesmarSearch;

    public override string Home => "VesmarSearchUI";

    public override bool CanBeRepeated(bool isWon) => false;

    public override void Start(Client client, List<int> team) => Ask(new C2S_StartVesmarSearchDungeon { DungeonID = Stage, CardIndex = team });

    public override void Report(Client client, BattleResult result) =>
        client.finishVesmarSearchDungeon(result.IsWon, result.StarFlags, result.Broken, result.UUID, result.Record);
}
