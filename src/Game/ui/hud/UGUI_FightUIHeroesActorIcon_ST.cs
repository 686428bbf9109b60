namespace Game;

/// <summary>A hero of a battle over a single tower. Whoever comes next takes the place of one who has fallen.</summary>
public sealed class UGUI_FightUIHeroesActorIcon_ST : BattleIcon
{
    public int ActorIndex => Index;

    public override void SetDeathState(bool isDeath)
    {
        base.SetDeathState(isDeath);
        if (isDeath)
            Index = -1;
    }
}
