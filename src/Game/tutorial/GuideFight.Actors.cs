/*
 * Holds the cast of the first battle: places, strengths, waves of pupils, and the operations that
 * spawn, freeze, release or move them. The mistress and the helpers are handed in by the two
 * created callbacks, which fill mDarrig and helpers, while the player and the pupils are added
 * directly. The lesson steps call these methods, and onActorDeath reports back to the step table
 * once a wave has fallen. Several methods do nothing when their actor is absent.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static Game.GuideFightEvent;

namespace Game;

// Who takes part. No server knows of this battle, so what they can do is said here.
public sealed partial class GuideFight
{
    private const int Stranger = 1001;
    private const int Mistress = 1003;
    private const int Pupil = 1004;
    private const float Ground = -3.078f;

    /// <summary>The mistress casts nothing of her own accord until then.</summary>
    private const float Never = 100_000;

    private static readonly Vector3 playerInitPos = new(999.5f, Ground, -16);
    private static readonly Vector3 Friend1Pos = new(997.45f, Ground, -14);
    private static readonly Vector3 meetingPoint = new(998.0526f, Ground, 19.34f);
    private static readonly Vector3 lessonPoint = new(998, Ground, 15.88992f);
    private static readonly Vector3 bossPoint = new(998, Ground, 28);

    /// <summary>
    /// Place is where a pupil ends up, not where it appears: CreateWave adds fromMistress, so the
    /// first one starts at z 26.46 and walks to 19.96.
    /// </summary>
    private static readonly (string Name, int Life, Vector3 Place)[] firstWave =
    [
        ("skill1Npc", 411, new(998, Ground, 19.96f)), ("skill1Npc", 560, new(998, Ground, 18.5f)), ("skill1Npc", 560, new(998, Ground, 17.306f)),
    ];

    private static readonly (string Name, int Life, Vector3 Place)[] secondWave =
    [
        ("skill2Npc", 560, new(996.48f, Ground, 18.65f)), ("skill2Npc", 560, new(999.2f, Ground, 18.9f)),
        ("skill2Npc", 560, new(996.013f, Ground, 16.134f)), ("skill2Npc", 560, new(999.534f, Ground, 15.938f)),
    ];

    private static readonly (int Card, string Name, Vector3 Place)[] friends =
    [
        (1006, "Friend2", new(996.25f, Ground, 24.17f)), (1007, "Friend3", new(1000.12f, Ground, 24.91f)),
    ];

    /// <summary>So far do pupils come from, who stand around the mistress.</summary>
    private static readonly Vector3 fromMistress = new(0, 0, 6.5f);

    /// <summary>
    /// Ids of pupils still alive; the wave is over when a death empties this set.
    /// </summary>
    private readonly HashSet<int> enemies = [];
    /// <summary>
    /// The latest wave, kept so that LetPupilsFight can give it an AI once the talk is over.
    /// </summary>
    private readonly List<ActorBase> pupils = [];
    private readonly List<ActorBase> helpers = [];
    private ActorBase? mPlayer;
    private ActorBase? mDarrig;

    /// <summary>
    /// Falls back to her appointed place while there is no mistress, so that positions can be
    /// worked out without her.
    /// </summary>
    private Vector3 BossPlace => mDarrig?.Object.Position ?? bossPoint;

    /// <summary>
    /// From the fallback place, x 998 and z 28, this gives x 995.4 and z 27.
    /// </summary>
    private Vector3 BesideBoss => BossPlace + new Vector3(-2.6f, 0, -1);

    /// <summary>The mistress has arrived.</summary>
    public void onActorCreated(ActorBase? actor)
    {
        mDarrig = actor;
        Prepare(actor);
        actor?.LookAtTarget(playerInitPos);
    }

    /// <summary>A friend has arrived, and waits as long as the others do.</summary>
    public void onFriendActorCreated(ActorBase? actor)
    {
        if (actor is null)
            return;
        helpers.Add(actor);
        Prepare(actor);
        if (mPlayer is { } hero)
            actor.LookAtTarget(hero.Object.Position);
        // FindIndex gives -1 for an unknown name, so Friend2 gets head 1, Friend3 gets 2, and
        // another name would get 0.
        screen?.setGuideHead(actor, 1 + Array.FindIndex(friends, friend => friend.Name == actor.Object.Name));
        // The lessons call the friends after stopAllActor(false), so OpenAI is false here and they
        // stand still until stopAllActor(true) releases them with the rest.
        LetAct(actor, Global.OpenAI);
    }

    /// <summary>The mistress comes, who is a friend at first.</summary>
    public void CreateFriend1() => DungeonManager.Spawner("ActorCreateNoEffect", Friend1Pos)
        .createGuideBoss(ModelOf(Mistress), "", "Friend1", Sheet(Mistress, "Friend1", 15_100, 750, 2.5f), Friend1Pos);

    /// <summary>Both heroes come who help the player.</summary>
    public void CreateFriend2()
    {
        foreach (var (card, name, place) in friends)
            CreateFriendHero(ModelOf(card), "AIHeroDungeon", name, place, Sheet(card, name, 351_000, 210, 2), true);
    }

    /// <param name="isHero">Without effect.</param>
    public void CreateFriendHero(string modeUrl, string ainame, string actorname, Vector3 position, ActorInfo actorInfo, bool isHero) =>
        DungeonManager.Spawner("ActorCreate", position).createGuideActor(modeUrl, ainame, actorname, actorInfo, position, false);

    /// <summary>The pupils come on whom the first skill is tried.</summary>
    public void GuideSkill1() => CreateWave(firstWave);

    /// <inheritdoc cref="GuideSkill1"/>
    public void GuideSkill2() => CreateWave(secondWave);

    private static void Prepare(ActorBase? actor) => actor?.Info.DamageAmplify = 1;

    private static ActorInfo Sheet(int card, string name, ActorJob job, int life, int damage, float speed, float reach, float view = 10) =>
        new(card, name, job, life, damage, 1, 1, speed, reach, view);

    /// <summary>
    /// Builds a caster whose skills come from the card's template; ids of 0 or less are dropped
    /// before FromTable is asked for them.
    /// </summary>
    private static ActorInfo Sheet(int card, string name, int life, int damage, float reach)
    {
        var sheet = Sheet(card, name, ActorJob.AJ_Magic, life, damage, 7.2f, reach);
        sheet.Skills!.AddRange(CardTemplateSet.Instance.getCardTemplate(card).Skills.Where(static id => id > 0).Select(ActorInfo.FromTable));
        return sheet;
    }

    private static string ModelOf(int card) => CardTemplateSet.Instance.getCardTemplate(card).ModelUrl;

    /// <summary>
    /// Ends a cast whichever way the switch goes, and also stops a run when acting is forbidden.
    /// The three flags change together.
    /// </summary>
    private static void LetAct(ActorBase? actor, bool canAct)
    {
        if (actor is null)
            return;
        actor.onCastEnd();
        if (!canAct)
            actor.StopRunToPoint();
        actor.CanAttach = actor.CanAttack = actor.CanMove = canAct;
    }

    private void CreatePlayerActor()
    {
        var sheet = Sheet(Stranger, "Player", ActorJob.AJ_Physics, life: 551_000, damage: 310, speed: 5, reach: 1, view: 30);
        sheet.Skills!.AddRange(
        [
            new Skill(10210201, 1, 10, 8) { Damage = 524, Param = 2, EffectNumber = 3000, EffectTime = 2, EffectRange = 7, CastTime = 1 },
            new Skill(10210301, 1, 14, 10) { Damage = 221, Param = 1, EffectNumber = 2500, EffectTime = 5, EffectRange = 5 },
            new Skill(10211001, 1, 24, 6) { Damage = 233, Param = 1, EffectTime = 2, EffectRange = 3, CastTime = 2 },
        ]);
        mPlayer = ActorManager.Instance.AddActor(ModelOf(Stranger), "", "Player", playerInitPos, -1, sheet, true, false, ActorType.AT_Self, null);
        if (mPlayer is null)
            return;
        Prepare(mPlayer);
        ActorManager.Instance.GiveToPlayer(mPlayer);
        screen?.setGuideMainActor(mPlayer);
    }

    /// <summary>She fights from now on, with plain kicks and from where she stands.</summary>
    private void BecomeEnemy()
    {
        if (mDarrig is not { } boss)
            return;
        boss.mType = ActorType.AT_Enemy;
        (boss.CanMove, boss.CanAttack) = (false, true);
        // With Clock.Time at 50 these skills are put off until 100050, which leaves her the plain
        // attack. GatherBreath sets the same keys to 0 to free them, so both lists must agree.
        foreach (var key in (ReadOnlySpan<int>)[2, 3, 10])
            boss.SkillDict[key].CurColdDown = (float)Clock.Time + Never;
        AIFactory.Instance.AddAIScript(boss.Object, "AINeutralMonsterDungeon", boss);
        boss.mLifeBar?.Object.Destroy();
        GameManager.Instance.mFightFontUI?.setLifeBar(boss.Object, true, true, false, boss.mCardCampType);
    }

    /// <summary>She is about to cast, and can be stopped.</summary>
    private void GatherBreath()
    {
        // Besides being absent, a mistress who is not a Chunli is passed over, because mJuqi is
        // reached through that type.
        if (mDarrig is not Chunli boss)
            return;
        foreach (var key in (ReadOnlySpan<int>)[2, 3, 10])
            boss.SkillDict[key].CurColdDown = 0;
        boss.mAnimator?.Play("xuli");
        boss.mJuqi.SetActive(true);
    }

    /// <summary>The player learns something, and the mistress looks on.</summary>
    private void BeginLesson()
    {
        Clear();
        UIManager.Instance.HideFightUIInfo();
        Global.AutoRun = Global.AutoCommonAttack = false;
        LetActBoss(false);
        // LookBack waits a second and then turns the camera's following on; left running, it could
        // pull the view out of the lesson's shot.
        lookingBack?.Stop();
        if (Runtime.Roots.Find("lesson") is { } shot)
            View.setCameraMoveTo(shot.Position, shot.Degrees, null, Calm);
        if (mPlayer is not { } hero)
            return;
        hero.onCastEnd();
        Run(WalkBack(hero));
    }

    /// <summary>Somebody may talk meanwhile.</summary>
    private IEnumerator<Wait?> WalkBack(ActorBase hero)
    {
        hero.LookAtTarget(lessonPoint);
        hero.RunToPoint(lessonPoint);
        yield return Wait.Until(() => !hero.mIsMoving);
        hero.LookAtTarget(BossPlace);
    }

    /// <summary>The player's hero comes to her side, where he hides nothing of her.</summary>
    private void WalkUp() => mPlayer?.RunToPoint(BesideBoss);

    /// <inheritdoc cref="WalkUp"/>
    private void StepAside()
    {
        // LearnUltimate has just frozen the hero, so he is slid there in 0.3 seconds instead of
        // being told to run, and turns to her when the slide is finished.
        if (mPlayer is { } hero)
            TweenWorldPosition.Begin(hero.Object, 0.3f, BesideBoss).Finished += () => hero.LookAtTarget(mDarrig!.Object.Position);
    }

    /// <summary>
    /// Narrower than LetAct: it neither ends a cast nor sets CanMove, but it shows or hides her
    /// life bar together with her readiness to fight.
    /// </summary>
    private void LetActBoss(bool canAct)
    {
        if (mDarrig is not { } boss)
            return;
        boss.CanAttach = canAct;
        boss.setAttack(canAct);
        boss.mLifeBar?.Object.SetActive(canAct);
    }

    /// <summary>They come from the mistress, and wait for <see cref="LetPupilsFight"/>.</summary>
    private void CreateWave((string Name, int Life, Vector3 Place)[] wave)
    {
        // Just this list starts afresh; enemies is emptied by deaths, and the second wave is made
        // after the first has fallen.
        pupils.Clear();
        foreach (var (name, life, place) in wave)
        {
            var sheet = Sheet(Pupil, name, ActorJob.AJ_Physics, life, 54, 5, 3);
            // A pupil that could not be created enters neither collection, so the wave can still
            // be finished by defeating the others.
            if (ActorManager.Instance.AddActor(ModelOf(Pupil), "", name, place + fromMistress, -1, sheet, false, false, ActorType.AT_Enemy, null) is not { } enemy)
                continue;
            enemy.StoryMoveTo(place, sheet.MoveSpeed);
            enemies.Add(enemy.Object.Id);
            pupils.Add(enemy);
        }
    }

    private void LetPupilsFight()
    {
        foreach (var pupil in pupils)
            AIFactory.Instance.AddAIScript(pupil.Object, "AINeutralMonsterDungeon", pupil);
    }

    /// <summary>
    /// Remove returns false for heroes, the mistress and ids already counted, so their deaths end
    /// no wave. With three pupils, two deaths leave one id and the third reports WaveFallen.
    /// </summary>
    private void onActorDeath(int instanceID)
    {
        if (enemies.Remove(instanceID) && enemies.Count == 0)
            TryCompleteStep(WaveFallen);
    }

    /// <summary>
    /// OpenAI is set as well as the actors' own flags, because a friend who arrives later takes his
    /// state from it. Pupils are not covered, and missing actors are skipped by LetAct.
    /// </summary>
    private void stopAllActor(bool canAct)
    {
        Global.OpenAI = canAct;
        foreach (var actor in (ReadOnlySpan<ActorBase?>)[mDarrig, mPlayer, .. helpers])
            LetAct(actor, canAct);
    }
}
