namespace Game;

public static class AISwitch
{
    /// <summary>How a unit of a side behaves in the running battle when the player hands it over.</summary>
    public static string GetChangeAIName(ActorType type)
    {
        var isEnemy = type == ActorType.AT_Enemy;
        var battle = Battle.Current;
        return battle?.Dungeon?.Rules?.HeroAI(isEnemy) ?? battle?.Errand.HeroAI ?? (isEnemy ? "AIMonsterDungeon" : "AIHeroDungeon");
    }
}
