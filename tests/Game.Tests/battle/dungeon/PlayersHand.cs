using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>Steers heroes by the keys of the battle screen, against enemies who only stand there.</summary>
internal sealed class PlayersHand
{
    private const int Plenty = 1_000_000_000;

    /// <summary>In seconds, until the first enemies come.</summary>
    private const int LongestWait = 30;

    private static readonly Vector3 besideHim = Vector3.UnitX * 1.6f;
    private static readonly Vector3 farAway = Vector3.UnitZ * 30;

    private static readonly (Key, Vector3)[] ways =
        [(Key.D, Vector3.UnitX), (Key.W, Vector3.UnitZ), (Key.A, -Vector3.UnitX), (Key.S, -Vector3.UnitZ)];

    private readonly StageFight fight;
    private readonly Vector3 start;
    private readonly List<Deed> deeds = [];

    /// <summary>Who cast, and whether he looked where he was turned, at an enemy who was pushed aside or at a friend in need.</summary>
    private readonly List<(ActorBase Hero, bool IsAimed)> casts = [];

    public PlayersHand(StageFight fight)
    {
        this.fight = fight;
        start = Hero.Object.Position;
        Battle.Current!.Told += deed =>
        {
            deeds.Add(deed);
            if (deed.Kind == DeedKind.Casts)
                casts.Add((deed.Actor!, IsAimed(deed.Actor!.Object)));
        };
        for (var seconds = 0; seconds < LongestWait && !LiveUnits.Current.Any(IsEnemy); seconds++)
            Wait(1);
    }

    public static ActorBase Hero => Battle.Current!.mainCharacter!.Get<ActorBase>()!;

    private static ActorBase Enemy => LiveUnits.Current.First(IsEnemy);

    private IEnumerable<ActorBase> Friends => fight.Team.Where(static unit => unit != Hero);

    /// <summary>Gives the hero and his friends every order once.</summary>
    /// <returns>Those that somebody didn't follow.</returns>
    public IEnumerable<string> Disobeyed()
    {
        var hero = Hero;
        foreach (var (key, way) in ways)
        {
            Arrange(farAway);
            Hold(key, 0.5);
            if (Vector3.Dot(hero.Object.Position - start, way) < 1)
                yield return $"{hero.Info.Name} doesn't walk when {key} is held";
        }

        Arrange(besideHim);
        Hold(Key.J, 1);
        if (!Strikes(hero))
            yield return $"{hero.Info.Name} doesn't attack";

        // His second skill waits for three cheers, which his first one brings.
        foreach (var skill in (int[])(hero is VaeloDorvel_Junior ? [2, 2, 2, 3, 10] : [2, 3, 10]))
        {
            if (!hero.SkillDict.TryGetValue(skill, out var own))
                continue;
            Arrange(besideHim);
            own.CurColdDown = 0;
            Hold(Key.D, 0.04);
            Hold(skill switch { 2 => Key.Digit1, 3 => Key.Digit2, _ => Key.Digit3 }, 0.6);
            Wait(2);
            if (casts.Find(cast => cast.Hero == hero) is not ({ }, var isAimed))
                yield return $"{hero.Info.Name} doesn't cast skill {skill}";
            else if (!isAimed)
                yield return $"{hero.Info.Name} casts skill {skill} elsewhere";
        }

        Arrange(besideHim);
        Hold(Key.E, 0.1);
        for (var seconds = 0; seconds < 8 && !Friends.All(Helps); seconds++)
            Wait(1);
        foreach (var friend in Friends.Where(friend => !Helps(friend)))
            yield return $"{friend.Info.Name} doesn't help {hero.Info.Name}";

        Arrange(farAway);
        Hold(Key.R, 0.1);
        Hold(Key.D, 1.5);

        // Wuddle lies on the ground for four seconds after his great run, and comes then.
        var waited = 0;
        foreach (var friends in Friends.ToLookup(static friend => friend is Wuddle ? 10 : 6).OrderBy(static friends => friends.Key))
        {
            for (; waited < friends.Key && !friends.All(IsClose); waited++)
                Wait(1);
            foreach (var friend in friends.Where(friend => !IsClose(friend)))
                yield return $"{friend.Info.Name} doesn't come back to {hero.Info.Name}";
        }

        Hold(Key.R, 0.1);

        bool IsClose(ActorBase friend) => Vector3.Distance(friend.Object.Position, hero.Object.Position) < 4;
    }

    public void Hold(Key key, double seconds)
    {
        var input = fight.Runtime.Single<Input>();
        input.Press(key);
        Wait(seconds);
        input.Release(key);
        Wait(0.04);
    }

    private static bool IsEnemy(ActorBase unit) => unit is { IsPlayerSide: false, IsBuilding: false, mIsAlive: true } and not WreckObject;

    private static bool IsAimed(SceneObject hero) => hero.Forward.X > 0.7f ||
        LiveUnits.Current.Any(unit => unit.Object != hero && Vector3.Dot(((unit.Object.Position - hero.Position) with { Y = 0 }).Unit(), hero.Forward) > 0.7f);

    private bool Strikes(ActorBase hero) =>
        deeds.Exists(deed => deed.Kind is DeedKind.Attacks or DeedKind.Casts or DeedKind.Hits && deed.Actor == hero && deed.Target is { } target && IsEnemy(target));

    /// <summary>As long as Tarrek Dunmere is in his shell, he strikes nobody: the enemy must strike him.</summary>
    private bool Helps(ActorBase friend) =>
        Strikes(friend) || friend is SandKing && deeds.Exists(deed => deed.Kind == DeedKind.Casts && deed.Actor == friend);

    /// <summary>Lets the hero come to rest at the start, and puts the enemy somewhere.</summary>
    private void Arrange(Vector3 way)
    {
        // A step ends the pursuit that an attack began.
        Hold(Key.D, 0.04);
        for (var i = 0; i < 50 && !Hero.IsNoAttackAction(); i++)
            Wait(0.1);
        Hero.Object.Position = start;
        Enemy.Object.Position = start + way;
        deeds.Clear();
        casts.Clear();
        Wait(0.04);
    }

    private void Wait(double seconds)
    {
        foreach (var enemy in LiveUnits.Current.Where(static unit => !unit.IsPlayerSide))
        {
            enemy.Get<AIOnCharacter>()?.Destroy();
            (enemy.Info.Life, enemy.Info.MaxLife) = (Plenty, Plenty);
        }

        var before = fight.Run.mDungeonTimePassed;
        fight.Runtime.Advance(seconds);
        if (fight.Run.mDungeonTimePassed <= before)
            fight.CloseTalk();
    }
}
