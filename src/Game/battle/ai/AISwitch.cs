using ClientCore;

namespace Game;

public static class AISwitch
{
    /// <summary>How a unit of a side behaves in the running battle when the player hands it over.</summary>
    public static string GetChangeAIName(ActorType type)
    {
        var isEnemy = type == ActorType.AT_Enemy;
        return Battle.Current?.Dungeon?.CurDungeon?.DungeonGameType switch
        {
            null when SceneManager.Instance.mMapType is MapType.MT_Arena or MapType.MT_SummitArena => "AIHeroArena",
            Dungeon.GameType.GT_Tower or Dungeon.GameType.GT_TwoTowers => isEnemy ? "AIMonsterBattle" : "AIHeroBattle",
            Dungeon.GameType.GT_Defense when isEnemy => "AIMonsterBattle",
            _ => isEnemy ? "AIMonsterDungeon" : "AIHeroDungeon",
        };
    }
}
