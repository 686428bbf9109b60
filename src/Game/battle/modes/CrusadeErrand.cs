using ClientCore;

namespace Game;

/// <summary>A battle of the Ostrevand Crusade, in which the whole team fights on until the last hero falls. Its wounds stay for the next one.</summary>
public sealed class CrusadeErrand : Errand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_EndlessTower;

    public override MapType Map => MapType.MT_EndlessTower;

    public override string Home => "OstrevandCrusadeUI";

    public override int Places => 6;

    public override bool KeepsTeam => false;

    public override bool HasReserves => true;

    public override bool HasWounds => true;

    public override bool CountsReserves => true;

    public override bool CanBeRepeated(bool isWon) => false;

    public override bool EndsWithItsBoss => false;

    public override void Start(Client client, List<int> team) => Ask(new C2S_StartOstrevandCrusadeBattle { CardIndex = team });

    public override void Report(Client client, BattleResult result)
    {
        TellWounds(client);
        base.Report(client, result);
    }

    /// <summary>Whoever goes before the end takes the wounds along.</summary>
    public override void GiveUp()
    {
        if (GameUpdate.Instance.Client is { } client)
            TellWounds(client);
        base.GiveUp();
    }

    private static void TellWounds(Client client)
    {
        if (Global.battleData is { } battle)
            client.sendEndlessTowerHeroLife(battle.UUID, DungeonManager.Instance.NoteLives());
    }
}
