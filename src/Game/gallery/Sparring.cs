/*
 * Begin prepares ground, camera and fight texts, adds this component to a new battle and calls
 * Meet, which places the fighter and the dummies and starts the endless coroutine Show. Before
 * each attack Show calls Arrange, which puts everyone back through Put and heals the dummies.
 * SetGround and Place keep no state of this component, so PropExhibits uses them too.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A fighter between dummies: common attacks, then one skill after the other, again and again. Everyone stands at the
/// same place each time, so that it shows whom a skill reaches.
/// </summary>
internal sealed class Sparring : Component
{
    private const string Dummy = "heroes/mon_01";

    /// <summary>
    /// The fighter stands at the origin and looks along -X. Four dummies are in front, at about
    /// 1.5, 2.5, 2.8 and 4.8 away, and the fourth entry is behind at about 2, which tells narrow,
    /// wide and long reaches apart.
    /// </summary>
    private static readonly Vector3[] places =
        [new(-1.5f, 0, 0), new(-2.1f, 0, 1.4f), new(-2.4f, 0, -1.5f), new(1.9f, 0, 0.6f), new(-4.8f, 0, 0.5f)];

    private readonly List<ActorBase> dummies = [];
    /// <summary>
    /// Begin and Meet fill these four fields before the first frame, so OnLateFrame and Show use
    /// them unchecked.
    /// </summary>
    private ActorBase fighter = null!;
    private Label title = null!;
    private SceneObject eye = null!;
    /// <summary>
    /// The camera's position while the fighter is at the origin. OnLateFrame adds his position to
    /// it and covers 15 percent of the remaining way each frame.
    /// </summary>
    private Vector3 seat;

    /// <param name="name">The template of the fighter, such as "axe".</param>
    public static void Begin(string content, string name)
    {
        var eye = SetGround(content);
        eye.Position = new Vector3(-0.6f, 4.6f, 7.4f);
        eye.LookAt(new Vector3(-1.2f, 0.6f, 0));
        var packages = Runtime.Current.Single<Packages>();
        GameManager.Instance.mFightFontUI = packages.Resource<SceneObject>("ui/FightFontUI")!.Clone(CanvasRoot.Current.Object).Get<IFightFontUI>();
        var sparring = Battle.Begin().Object.Add<Sparring>();
        (sparring.eye, sparring.seat) = (eye, eye.Position);
        sparring.Meet(name);
    }

    /// <summary>The camera goes after a fighter whom a skill carries away.</summary>
    protected override void OnLateFrame() => eye.Position = Vector3.Lerp(eye.Position, seat + fighter.Object.Position, 0.15f);

    /// <summary>Readies a map on which units can fight, without a battle.</summary>
    /// <returns>The camera.</returns>
    public static SceneObject SetGround(string content)
    {
        GameContent.Open(content);
        // Runs the loading steps in one go and ignores their waits, so the call returns only when
        // they have ended.
        for (var steps = LiveWindow.LoadTables(); steps.MoveNext();)
        {
        }

        new SceneObject("floor").Add(new GroundCollider { Size = new Vector2(60, 60) });
        SceneManager.Instance.mMapType = MapType.MT_Dungeon;
        Global.battleData = new BattleData();
        return Stage.Set(Vector3.Zero, 8).Object;
    }

    private void Meet(string name)
    {
        title = new SceneObject("title", CanvasRoot.Current.Object) { LocalPosition = new Vector3(0, 310, 0) }
            .Add(new Label { FontSize = 28, IsBold = true, OutlineWidth = 2, Alignment = HorizontalAlignment.Center });
        title.Object.Get<Rect>()!.Size = new Vector2(900, 40);
        // Stays null when no card has this model; Place then uses its own default values and the
        // fighter has no skills from the table.
        var row = CardTemplateSet.Instance.Cards.Values
            .FirstOrDefault(c => c.ModelUrl.Equals("heroes/" + name, StringComparison.OrdinalIgnoreCase));
        fighter = Place("heroes/" + name, "fighter", ActorType.AT_Self, row);
        // Dummies get 900 life, while the fighter keeps the default of 100,000.
        for (var i = 0; i < places.Length; i++)
            dummies.Add(Place(Dummy, $"dummy {i}", ActorType.AT_Enemy, null, 900));
        Run(Show());
    }

    private IEnumerator<Wait?> Show()
    {
        while (true)
        {
            for (var blow = 1; blow <= 3; blow++)
            {
                Arrange("Common attack");
                yield return Wait.Seconds(0.3);
                fighter.mCurRandomAttack = blow;
                fighter.onCommonAttack(dummies[0].Object, 0);
                yield return Wait.Seconds(1.3);
            }

            // Sorting copies the skills when the loop starts, so a change to SkillDict during the
            // waits doesn't break it.
            foreach (var (key, skill) in fighter.SkillDict.OrderBy(static s => s.Key))
            {
                // Only these three keys are cast. A fighter with none of them goes straight back
                // to the common attacks.
                if (key is not (2 or 3 or 10))
                    continue;
                Arrange(SkillTemplateSet.Instance.getSkillTemplate(skill.ID).Name);
                yield return Wait.Seconds(0.5);
                fighter.onSkillAttack(key, null);
                yield return Wait.Seconds(3);
                // Some run far, and some need a rest afterwards.
                while (!fighter.IsNoAttackAction() || !fighter.mCanAttack || fighter is HeroKit { IsRushing: true })
                    yield return Wait.Seconds(0.5);
            }
        }
    }

    private void Arrange(string what)
    {
        title.Text = what;
        Put(fighter, Vector3.Zero, -Vector3.UnitX);
        for (var i = 0; i < dummies.Count; i++)
        {
            // Full life before each attack keeps damage from adding up over the endless rounds.
            dummies[i].Info.Life = dummies[i].Info.MaxLife;
            dummies[i].mLifeBar?.setLifeBar(1, 1);
            // The negated place points from the dummy to the origin, so each one faces the
            // fighter.
            Put(dummies[i], places[i], -places[i]);
        }
    }

    /// <summary>
    /// Ends a running cast and clears states and knock-back before the unit is moved, so that
    /// nothing from the last attack carries over.
    /// </summary>
    private static void Put(ActorBase unit, Vector3 at, Vector3 direction)
    {
        unit.onCastEnd();
        unit.removeAllState();
        unit.isHitBackState = false;
        unit.mAnimator!.Play("stand");
        unit.Object.Position = at;
        unit.LookAtTarget(at + direction);
        unit.Object.Snap();
    }

    /// <summary>
    /// Builds a unit's values from its card row, or from fixed ones without a row, such as attack
    /// 50 and range 2. The pool is prepared with the model before AddActor asks for it, and a unit
    /// that can't be made throws.
    /// </summary>
    public static ActorBase Place(string model, string name, ActorType side, CardTemplate? row, int life = 100_000)
    {
        GameObjectPoolMgr.Instance.Prepare(model, Path.GetFileName(model));
        var sheet = new ActorInfo(row?.ID ?? 0, name, ActorJob.AJ_Physics, life, row?.Attack ?? 50, 20, 20, 4, row?.AttackRange ?? 2, 12)
        {
            ExtraSkills = [],
        };
        // Ids of zero or less become null instead of being dropped, so that the later skills keep
        // their position in the list.
        sheet.Skills!.AddRange((row?.Skills ?? []).Select(static id => id > 0 ? SkillOf(id) : null));
        return ActorManager.Instance.AddActor(model, "", name, Vector3.Zero, -1, sheet, true, false, side, null)
            ?? throw new InvalidOperationException($"There is no unit {model}.");
    }

    /// <summary>A skill that is ready all the time.</summary>
    private static Skill SkillOf(int id)
    {
        var skill = ActorInfo.FromTable(id);
        skill.ColdDown = 0;
        return skill;
    }
}
