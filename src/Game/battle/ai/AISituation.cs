namespace Game;

/// <summary>What a condition of a rule can look at.</summary>
/// <param name="Self">The unit that decides.</param>
/// <param name="Target">The one that the rule looks at.</param>
/// <param name="Enemies">Those around the unit as far as the rule looks, like <paramref name="Friends"/>.</param>
/// <param name="Friends">The unit itself is among them.</param>
internal readonly record struct AISituation(
    AIOnCharacter AI, ActorBase Self, ActorBase Target, int Param, List<ActorBase> Enemies, List<ActorBase> Friends)
{
    public float SelfLife => LifeOf(Self);

    public float TargetLife => LifeOf(Target);

    /// <summary>The condition's number as a share.</summary>
    public float Share => Param / 100f;

    public static float LifeOf(ActorBase unit) => (float)unit.Info.Life / unit.Info.MaxLife;

    public static int Heroes(List<ActorBase> units)
    {
        var count = 0;
        foreach (var unit in units)
            count += unit.IsHero ? 1 : 0;
        return count;
    }

    /// <summary>The friends that are heroes and have not turned to flee.</summary>
    public int FightingHeroes()
    {
        var count = 0;
        foreach (var friend in Friends)
            count += friend is { IsHero: true, IsEscaping: false } ? 1 : 0;
        return count;
    }

    /// <summary>The life of the friends' heroes, shared out among all friends.</summary>
    public float LifeOfFriends()
    {
        var life = 0f;
        foreach (var friend in Friends)
            life += friend.IsHero ? LifeOf(friend) : 0;
        return life / Friends.Count;
    }
}
