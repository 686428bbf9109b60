namespace Game;

/// <summary>Both sides have towers, and lanes between them.</summary>
/// <param name="lanes">One or two.</param>
public class DungeonTowerType(DungeonManager run, int lanes) : DungeonRules(run)
{
    public override int Lanes => lanes;

    public override string MonsterAI(bool isHero) => isHero ? base.MonsterAI(isHero) : "AIMonsterBattle";

    public override string HeroAI(bool isEnemy) => isEnemy ? "AIMonsterBattle" : "AIHeroBattle";

    public override int PlacesOf(int group) => 1;
}
