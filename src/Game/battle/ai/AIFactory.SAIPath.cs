namespace Game;

public sealed partial class AIFactory
{
    /// <summary>The rules of one hero, by what it fights in, and the way of behaving that follows them.</summary>
    public readonly record struct SAIPath(
        string AIHeroDungeonPath, string AIMonsterDungeonPath, string AIHeroArenaPath, string AIHeroBattlePath, string AIScriptClassName)
    {
        public string PathFor(string mode) => mode switch
        {
            "AIHeroDungeon" => AIHeroDungeonPath,
            "AIMonsterDungeon" => AIMonsterDungeonPath,
            "AIHeroArena" => AIHeroArenaPath,
            "AIHeroBattle" or "AIMonsterBattle" => AIHeroBattlePath,
            _ => "",
        };
    }
}
