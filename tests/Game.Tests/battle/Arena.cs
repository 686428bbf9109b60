using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>
/// Flat ground with a battle on it, for tests. Units come from pools and have cards made in code; the trace tells who
/// did what to whom.
/// </summary>
public sealed class Arena : IDisposable
{
    private readonly HashSet<string> models = [];
    private int lastCard;

    /// <param name="random">Decides what chance would; none follows the seed.</param>
    public Arena(int seed = 1, MapType map = MapType.MT_Dungeon, Random? random = null)
    {
        Runtime = new Runtime(new RuntimeOptions { FailFast = true, Seed = seed, Random = random });
        ContentFiles.Share(Runtime);
        Tables.Current = TestTables.All;
        var animators = Runtime.Single<AnimatorLibrary>();
        animators.Add(Lines("animators/unit.graph"));
        animators.Add(Lines("animators/unit.timeline"));
        Runtime.Single<Kinds>().AddClasses(typeof(ActorBase));
        Runtime.Single<Packages>().AddFolder(ContentFiles.Folder);
        new SceneObject("ground").Add(new GroundCollider { Size = new Vector2(100, 100) });
        SceneManager.Instance.mMapType = map;
        Global.battleData = new BattleData();
        Battle = Battle.Begin();
        Battle.Told += deed =>
        {
            Deeds.Add(deed);
            Trace.Add(deed.Text);
        };

        static IReadOnlyList<Node> Lines(string path) => NodeReader.Read(ContentFiles.Read(path), path);
    }

    public Runtime Runtime { get; }

    public Battle Battle { get; }

    /// <summary>Everything that happened so far.</summary>
    public List<Deed> Deeds { get; } = [];

    /// <summary>The same as readable lines, without their times: "Axe hits Doom 120".</summary>
    public List<string> Trace { get; } = [];

    /// <summary>Places a unit that is ready to act when this returns.</summary>
    /// <param name="change">Changes the card before the unit gets it.</param>
    public T Place<T>(string name, ActorType side, Vector3 at, Action<Card>? change = null, params Skill[] skills)
        where T : ActorBase, new() => (T)Place(ModelOf<T>(), name, side, at, change, skills);

    /// <summary>Places a unit of the game by its template, such as "heroes/Axe".</summary>
    /// <inheritdoc cref="Place{T}"/>
    public ActorBase Place(string model, string name, ActorType side, Vector3 at, Action<Card>? change = null, params Skill[] skills)
    {
        if (models.Add(model))
            GameObjectPoolMgr.Instance.Prepare(model, Path.GetFileName(model));
        var card = new Card
        {
            ID = ++lastCard, Level = 1, CurLife = 1000, Life = 1000, Attack = 100, PhysicsDefense = 100,
            MagicDefense = 100, MoveSpeed = 4, AttackRange = 1.5f, ViewRange = 12, Hit = 10000, CriticalEffect = 10000,
            DamageAmplifyEx = 10000, DamageResistEx = 10000,
        };
        foreach (var skill in skills)
        {
            Global.battleData!.Skills[skill.ID] = skill;
            card.Skills.Add(skill.ID);
        }

        change?.Invoke(card);
        var actor = ActorManager.Instance.AddActor(
            model, "", name, at, -1, new ActorInfo(card, MapType.MT_Dungeon), true, false, side, null);
        Runtime.Advance();
        return actor!;
    }

    /// <summary>Places a plain unit that does nothing by itself.</summary>
    public ActorBase Dummy(string name, ActorType side, Vector3 at, Action<Card>? change = null) =>
        Place<ActorBase>(name, side, at, change);

    /// <summary>Lets a unit act by itself, with the game's own rules.</summary>
    /// <param name="mode">The name of a way to behave, such as "AIHeroArena".</param>
    public AIOnCharacter Free(ActorBase unit, string mode)
    {
        Global.settingBundles ??= Runtime.Single<Packages>().Load("settings").Package;
        Assert.True(AIFactory.Instance.AddAIScript(unit.Object, mode, unit));
        return unit.Get<AIOnCharacter>()!;
    }

    public void Advance(double seconds) => Runtime.Advance(seconds);

    public void Dispose() => Runtime.Dispose();

    /// <summary>Makes a plain figure of a class that has no template.</summary>
    private string ModelOf<T>() where T : ActorBase
    {
        var path = "arena/" + typeof(T).Name;
        if (!models.Add(path))
            return path;
        var kinds = Runtime.Single<Kinds>();
        if (typeof(T).Assembly != typeof(ActorBase).Assembly)
            kinds.AddClass(typeof(T));
        var lines = $"""
            node unit
              {typeof(T).Name}
              animator graph=unit timeline=unit
              body
              node shade
            """;
        var template = new TemplateReader(Runtime, _ => NodeReader.Read(lines, path)).Read(path)!;
        template.Add(new ModelRenderer { Model = ContentFiles.Models.Find("heroes/Doom")! });
        GameObjectPoolMgr.Instance.Prepare(path, typeof(T).Name, template);
        return path;
    }
}
