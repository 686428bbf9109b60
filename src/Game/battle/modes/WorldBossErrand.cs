using ClientCore;

namespace Game;

/// <summary>An attack on the boss that all players wear down together.</summary>
public sealed class WorldBossErrand : Errand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_HolloksExpulsion;

    public override MapType Map => MapType.MT_HolloksExpulsion;

    public override string Home => "HolloksExpulsionUI";

    public override int Places => 6;

    public override bool KeepsTeam => false;

    public override bool HasReserves => true;

    public override bool CanBeRepeated(bool isWon) => false;

    public override bool HasConditions => false;

    public override bool AnnouncesBosses => false;

    public override bool HasBonus(int heroID) => UGUI_HolloksExpulsionUI.IsWanted(heroID);

    public override void Start(Client client, List<int> team) => Ask(new C2S_StartHolloksExpulsionBattle { CardIndex = team });

    public override void Report(Client client, BattleResult result) =>
        client.finishHolloksExpulsionBattle(result.IsWon, GameManager.Instance.DungeonFight.TotalDamage, result.UUID, result.Record);

    /// <summary>What he has lost stays lost, so whoever leaves has still done his part.</summary>
    public override void GiveUp()
    {
        if (Global.isDungeonOver)
            base.GiveUp();
        else
            DungeonManager.Instance.Decide(isWon: false);
    }
}
