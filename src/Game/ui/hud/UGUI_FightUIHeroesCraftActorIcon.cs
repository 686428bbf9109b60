namespace Game;

/// <summary>A hero of a battle in several rounds.</summary>
public sealed class UGUI_FightUIHeroesCraftActorIcon : BattleIcon
{
    public int PvPIndex => Index;
}
