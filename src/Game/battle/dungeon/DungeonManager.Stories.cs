/*
 * Interrupts the battle for dialogues and movies, and brings, moves and removes the figures of
 * stories. Begin starts most of this as a step of the script, and a callback here ends it: each
 * checks that mCurAction is still of its kind before it calls DoNextAction, so a late or repeated
 * call skips no step. Stories released by a trigger use CreateMonsterAfterAnimation instead, and
 * movies shown for a monster's life use mTriggerAction. HideCurrentActors and RecoverActors belong
 * together and share mRecoverPosDict.
 */
using System.Numerics;
using Engine;
using static ClientCore.Dungeon;

namespace Game;

// What the battle is interrupted for: dialogues, movies and the figures of stories.
public sealed partial class DungeonManager
{
    /// <summary>
    /// Compared with AppearanceMethod, while the next one is compared with DisappearMethod: the
    /// same 1 means at once for coming and slowly for going.
    /// </summary>
    private const int AppearsAtOnce = 1;
    private const int DisappearsSlowly = 1;

    /// <summary>The movie at which the end of the first lesson is counted.</summary>
    private const int LessonMovie = 10101;

    /// <summary>
    /// Added when hiding and subtracted again for actors whose place was not recorded.
    /// </summary>
    private static readonly Vector3 hiding = Vector3.UnitY * 100;

    private readonly Dictionary<ActorBase, Vector3> mRecoverPosDict = [];

    /// <summary>The figures of stories by the numbers that the script gives them.</summary>
    public Dictionary<int, ActorBase> mNpcDict { get; } = [];

    /// <summary>
    /// Evaluated anew at each use. Callers copy it to an array first, so that changes to the
    /// dictionaries during their loop can't disturb it.
    /// </summary>
    private IEnumerable<ActorBase> Everybody => mMonstersDict.Values.Concat(mTeamRoles.Values).Where(static unit => unit.Exists() && unit.mIsAlive);

    /// <summary>Tells a story, for which the fight stops.</summary>
    /// <param name="callback">Called at the end of the story, unless the battle has ended before.</param>
    public static bool OnDealAnimation(int animID, StoryDialogUI.PDialogueFinished callback)
    {
        // Kept for the callback, which then asks the battle that began the story and not whichever
        // is current when it ends.
        var dungeon = Instance;
        foreach (var unit in dungeon.Everybody.ToArray())
            unit.onCastEnd();
        dungeon.HideArrow();
        UIManager.Instance.CloseUI("FightUI");
        StoryDialogUI.ShowDialog(animID, () =>
        {
            if (dungeon.IsRunning)
                callback();
        });
        return true;
    }

    /// <summary>Plays a movie that was downloaded, else the one that came with the game.</summary>
    public static Wait? playMovie(int id)
    {
        var downloaded = Utils.GetDocumentPath() + $"Raw/{id}.mp4";
        return Runtime.Current.Single<Movies>().Play(File.Exists(downloaded) ? $"file://{downloaded}" : $"{id}.mp4");
    }

    public void onDialogFinished()
    {
        ShowFight();
        // Brings the fight's screens back in any case, but moves on only from a story step; a
        // second call finds mCurAction empty and stops here.
        if (mCurAction is not DAAnimation story)
            return;
        GuideManager.Instance.Trigger(GuideDef.EGuideTriggerType.EGT_PARAMS_TRIGGER, story.AnimationID, "Animation_End");
        DoNextAction();
    }

    public void onAnimationByTriggerDialogFinished()
    {
        ShowFight();
        if (CreateMonsterAfterAnimation is not { } story)
            return;
        // Until now this counted as more to come and held back the victory. It is cleared in the
        // same call that creates the monsters, so no step falls between. A story without monsters
        // only clears it.
        CreateMonsterAfterAnimation = null;
        if (story.Monsters.Count > 0)
            createArmy(ActorType.AT_Enemy, story.GroupID, story.Monsters);
    }

    public void onDialogFinishedWithoutDoNext() => ShowFight();

    /// <summary>
    /// Not an iterator itself, so the event is sent on the call and not when the coroutine first
    /// runs.
    /// </summary>
    public IEnumerator<Wait?> playVideoAnimation(DAMovie anim)
    {
        if (anim.MovieID == LessonMovie)
            Analytics.Instance?.AddEvent("Track9.4", Device.getDeviceDescription());
        return PlayMovie(anim.MovieID, DoNextAction);
    }

    /// <summary>
    /// Holds no step of the script; the end of the movie frees mTriggerAction instead.
    /// </summary>
    public IEnumerator<Wait?> playVideoAnimationByHp(DAAnimationByMonsterHp anim) => PlayMovie(anim.AnimationID, () => mTriggerAction = null);

    public void createStoryNpc(DAStoryNpc npc)
    {
        var (position, rotation) = (new Vector3(npc.X, npc.Y, npc.Z), new Vector3(npc.RotX, npc.RotY, npc.RotZ));
        // At once, onNpcCreate ends the step within this call. Otherwise the step stays open until
        // onNpcCreate is called for the spawned figure.
        if (npc.AppearanceMethod == AppearsAtOnce)
            onNpcCreate(ActorManager.Instance.AddNpc(npc.CardID, npc.Index, position, rotation));
        else
            Spawner("EnemyCreate", position).createNpc(npc.CardID, npc.Index, position, rotation);
    }

    public void onNpcCreate(ActorBase? actor)
    {
        if (mCurAction is not DAStoryNpc npc)
            return;
        // Without an actor nothing is registered, yet the script goes on rather than wait for a
        // figure that never came.
        if (actor is not null)
            mNpcDict[npc.Index] = actor;
        DoNextAction();
    }

    public void onStoryMoveEnd()
    {
        if (mCurAction is DAStoryNpcMove)
            DoNextAction();
    }

    /// <summary>A figure of a story has disappeared.</summary>
    public void onCurAnimOver()
    {
        if (mCurAction is DARemoveStoryNpc)
            DoNextAction();
    }

    /// <summary>Lifts everybody out of sight until <see cref="RecoverActors"/>.</summary>
    public void HideCurrentActors()
    {
        // Places from an earlier time must not be mistaken for current ones. RecoverActors has to
        // come before the next hiding, since the positions are recorded as they are now.
        mRecoverPosDict.Clear();
        if (Battle.Root is not { } root)
            return;
        foreach (var obj in root.Children)
        {
            if (obj.Get<ActorBase>() is { } actor)
            {
                mRecoverPosDict[actor] = obj.Position;
                actor.StopAIMove();
                actor.StopRunToPoint();
            }
            else if (obj.Get<ActorCreate>() is null)
            {
                // Only actors and objects with ActorCreate are lifted; everything else stays where
                // it is.
                continue;
            }

            obj.Position += hiding;
        }
    }

    public void RecoverActors()
    {
        if (Battle.Root is not { } root)
            return;
        foreach (var obj in root.Children)
        {
            // An actor without a recorded place came while the others were hidden and is lowered
            // by the same height: one at y 100 goes to 0.
            if (obj.Get<ActorBase>() is { } actor)
                obj.Position = ActorManager.Instance.CalActorPosition(mRecoverPosDict.TryGetValue(actor, out var place) ? place : obj.Position - hiding);
        }

        mRecoverPosDict.Clear();
    }

    private static void ShowFight()
    {
        UIManager.Instance.OpenUIAsync("FightUI");
        UIManager.Instance.OpenUIAsync("BossWarningUI");
    }

    /// <param name="goOn">Called once the movie is over, a moment before everybody moves again.</param>
    private IEnumerator<Wait?> PlayMovie(int id, System.Action goOn)
    {
        // The pause and stopAllMove cover the whole movie. Both are undone even if the coroutine
        // is disposed early, through using and finally.
        var battle = Battle.Current!;
        var screen = GameManager.Instance.mFightUI;
        using var pause = battle.Pause(battle);
        Global.stopAllMove = true;
        try
        {
            SetFighting(false);
            yield return Wait.Seconds(1.5);
            if (screen is not null)
                yield return battle.Run(screen.onScreenBlack());
            yield return playMovie(id);
            screen?.mScreenBlack?.SetActive(false);
            // Runs while the battle is still paused, a second before the end, so the script has
            // already moved on when fighting resumes.
            goOn();
            yield return Wait.Seconds(1);
        }
        finally
        {
            Global.stopAllMove = false;
        }

        // Asks for everybody again, so units that joined in the meantime may attack too.
        SetFighting(true);
        AudioManager.Instance.ContinuePlay();
    }

    /// <summary>
    /// Casting and running are ended both when stopping and when resuming; only CanAttack depends
    /// on the argument.
    /// </summary>
    private void SetFighting(bool on)
    {
        foreach (var unit in Everybody.ToArray())
        {
            unit.onCastEnd();
            unit.RunStop();
            unit.CanAttack = on;
        }
    }
}
