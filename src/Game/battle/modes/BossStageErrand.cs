namespace Game;

/// <summary>A dungeon around the world boss: all six of the team may be needed, and each victory takes one of the day's attempts.</summary>
public sealed class BossStageErrand : StageErrand
{
    public override DungeonInfoType PageKind => DungeonInfoType.T_WorldBoss;

    public override int Places => 6;

    public override bool HasReserves => true;

    public override bool CanBeRepeated(bool isWon) => false;

    public override bool HasConditions => false;

    public override bool HasBonus(int heroID) => UGUI_HolloksExpulsionUI.IsWanted(heroID);
}
