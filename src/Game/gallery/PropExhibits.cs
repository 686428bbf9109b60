/*
 * Shows props, a steerable figure, a row of heroes and reward cards outside any real battle. The
 * props scene borrows its ground and units from Sparring and starts a Battle, whose repeat throws
 * the entries of a table in turn. The hero row waits for the game's tables through LiveWindow,
 * since it picks its heroes from the card set. The walk scene needs only a stage, a floor and the
 * model reader.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>What heroes throw and place, and how they are shown where nobody fights.</summary>
public sealed class PropExhibits : IExhibits
{
    private const string Pool = "exhibit";

    /// <summary>
    /// Each entry gets the caster, the enemies and the skill anew at each throw. The entries use
    /// enemies 0, 1 and 2, so ShowProps must place at least three.
    /// </summary>
    private static readonly (string Name, Action<ActorBase, ActorBase[], Skill> Throw)[] props =
    [
        ("A cask that bounces and stuns", static (caster, enemies, skill) => Flying("frost_ball", caster).GetOrAdd<paralyzingCask>().setSkill(caster, skill, enemies[0])),
        ("A bomb that sets on fire", static (caster, enemies, skill) =>
            Flying("frost_ball", caster).GetOrAdd<ignite>().setEffect(caster, enemies[1].Object, skill, Effect("hit_ember"), Effect("jakiro_pyre"))),
        ("A volley", static (caster, enemies, skill) =>
            caster.GetOrAdd<focusFire>().setSkill(caster, skill, Effect("arrow_plain"), Effect("hit"), [.. enemies.Select(static e => e.Object)], Pool + "arrow")),
        ("A mine", static (caster, enemies, skill) =>
        {
            // Flying starts it above the caster, so it is moved to the third enemy's feet before
            // its effect is set.
            var mine = Flying("frost_ball", caster);
            mine.Position = enemies[2].Object.Position;
            mine.GetOrAdd<LandMines>().SetEffect(2, caster, skill, Effect("hit_ember"), true, skill.ID);
        }),
        ("Ice that holds", static (caster, enemies, skill) =>
        {
            // The clone becomes a child of the enemy that it holds. A missing effect would fail
            // here, while entries that pass Effect's result on hand over the null.
            var ice = Effect("ice_coffin")!.Clone(enemies[0].Object);
            ice.GetOrAdd<icecoffin>().setCoffin(enemies[0].Object, 2, skill.ID);
        }),
    ];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        new Exhibit("scene", "Props", () => ShowProps(content.Folder)),
        new Exhibit("scene", "Walk about", () => ShowWalk(content)),
        new Exhibit("scene", "Heroes in line", () => ShowLine(content.Folder)),
        LiveWindow.Exhibit("lucky cards", ShowCards),
    ];

    private static void ShowProps(string folder)
    {
        // SetGround loads the tables to the end before it returns, so units can be placed at once.
        // The camera it returns is then moved to see the whole row.
        var eye = Sparring.SetGround(folder);
        eye.Position = new Vector3(0, 5, 9);
        eye.LookAt(new Vector3(0, 0.6f, 0));
        var battle = Battle.Begin();
        var caster = Sparring.Place("heroes/axe", "caster", ActorType.AT_Friend, null);
        ActorBase[] enemies = [.. Enumerable.Range(0, 3).Select(static i => Sparring.Place("heroes/mon_01", $"dummy {i}", ActorType.AT_Enemy, null))];
        var skill = new Skill(2, 1, 8, 3) { Param = 1, EffectRange = 4, EffectTime = 1.5f, EffectNumber = 5, TargetNumber = 4 };
        var next = 0;
        battle.Repeat(() =>
        {
            // Everyone goes back to a fixed place before each throw, since the last prop may have
            // moved them. The enemies stand at z = -2, 0 and 2.
            caster.Object.Position = new Vector3(-3, 0, 0);
            for (var i = 0; i < enemies.Length; i++)
                enemies[i].Object.Position = new Vector3(2, 0, 2 * i - 2);
            // The counter only grows and the remainder picks the entry, so after the last prop the
            // first one follows.
            props[next++ % props.Length].Throw(caster, enemies, skill);
        }, 0.5, 3);
    }

    /// <summary>A figure to steer with the keys, and one that shines.</summary>
    private static void ShowWalk(GalleryContent content)
    {
        Stage.Set(Vector3.Zero, 8);
        // Gives the figures, which have a CharacterController, something to stand on.
        new SceneObject("floor").Add(new GroundCollider { Size = new Vector2(60, 60) });
        Figure(Vector3.Zero).Add<playerMove>();
        Figure(new Vector3(2, 0, 1)).Add<Self_Illumination_Effect>().replaceTest = true;

        SceneObject Figure(Vector3 at)
        {
            var figure = new SceneObject("figure") { Position = at };
            figure.Add(new ModelRenderer { Model = content.Models.Read("heroes/Axe") });
            figure.Add(new Animator { Graph = content.UnitGraph });
            figure.Add<CharacterController>();
            figure.Add<DynamicShadow>();
            return figure;
        }
    }

    /// <summary>
    /// Opens the content first and lines up the heroes only when the tables are there, because
    /// LineUp reads the card set.
    /// </summary>
    private static void ShowLine(string folder)
    {
        LiveWindow.Prepare(Runtime.Current, folder);
        LiveWindow.WithTables(LineUp);
    }

    private static void LineUp()
    {
        Stage.Set(new Vector3(0, 1, 0), 8);
        var heroes = CardTemplateSet.Instance.Cards.Values.Where(static c => c is { IsHero: true, ModelUrl: "heroes/Axe" or "heroes/WindRunner" or "heroes/Doom" or "heroes/Sven" });
        var line = new SceneObject("line") { Degrees = new Vector3(0, 180, 0) };
        // Four points at x = -3, -1, 1 and 3 below the line. The query is lazy and creates objects
        // when it runs, so it must be enumerated only once, as the spread below does.
        var points = Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}", line) { LocalPosition = new Vector3(i * 2 - 3, 0, 0) });
        line.Add(new HeroMain { createPoint = [.. points] }).LineUp([.. heroes.Select(static hero => new Card { ID = hero.ID })]);
    }

    private static void ShowCards()
    {
        // Sorting order 100 puts the cards above the window's ground, which lies at -1000.
        var table = new SceneObject("table", CanvasRoot.Current.Object) { Layer = Canvas.InterfaceLayer };
        table.Add(new Canvas { SortingOrder = 100 });
        for (var i = 0; i < 4; i++)
        {
            var card = Runtime.Current.Single<Packages>().Resource<SceneObject>("ui/cells/flipcard")!.Clone(table).Get<LuckFilpCardElement>()!;
            // Centres four cards 170 apart: x is -255, -85, 85 and 255.
            card.Object.LocalPosition = new Vector3(170 * i - 255, 0, 0);
            // The rewards are 0, 50, 100 and 150 gems, and the second and fourth card get status
            // true, so both states show side by side.
            card.SetReward(new NReward(AttributeType.AT_Gems, 50 * i));
            card.SetRewardByStatus(i % 2 == 1);
        }
    }

    /// <summary>An effect that leaves the hand of a unit.</summary>
    private static SceneObject Flying(string effect, ActorBase caster)
    {
        var shot = Effect(effect)!.Clone(Battle.Root);
        shot.Position = caster.Object.Position + Vector3.UnitY;
        return shot;
    }

    /// <summary>
    /// May return null for an unknown name; each caller decides whether that is allowed.
    /// </summary>
    private static SceneObject? Effect(string name) => GameManager.Instance.getEffect(name);
}
