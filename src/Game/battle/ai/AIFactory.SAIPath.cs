namespace Game;

public sealed partial class AIFactory
{
    /// <summary>The rules of one hero, by what it fights in, and the class that follows them.</summary>
    public readonly record struct SAIPath(
        string AIHeroDungeonPath, string AIMonsterDungeonPath, string AIHeroArenaPath, string AIHeroBattlePath, string AIScriptClassName);
}
