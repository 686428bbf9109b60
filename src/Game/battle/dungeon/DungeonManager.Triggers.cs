using ClientCore;
using static ClientCore.Dungeon;

namespace Game;

// What waits for the heroes at a place, for a monster's wounds or for its appearance.
public sealed partial class DungeonManager
{
    /// <summary>The story of a monster's wounds is a movie.</summary>
    private const int MovieTrigger = 1;

    /// <summary>What was released, one after the other.</summary>
    private readonly Queue<Dungeon.Action> mTriggerActionList = [];
    private readonly Dictionary<int, List<Dungeon.Action>> mTriggerPointActions = [];
    private readonly List<DAAnimationByMonsterHp> mTriggerMonsterHpActions = [];
    private readonly List<DAAnimationByMonsterCreate> mTriggerMonsterCreateActions = [];

    /// <summary>The triggers whose monsters are being fought.</summary>
    private readonly List<int> foughtTriggers = [];

    /// <summary>The triggers whose monsters have come.</summary>
    private readonly HashSet<int> sprungTriggers = [];

    /// <summary>A released action that others wait for.</summary>
    private Dungeon.Action? mTriggerAction;

    /// <summary>The map's triggers, the sprung ones among them; none for one that only releases what waits for it.</summary>
    public OrderedDictionary<int, DATrigger?> mTriggerDict { get; } = [];

    /// <summary>Who was called by triggers and still lives.</summary>
    public OrderedDictionary<int, ActorBase> mTriggerMonsterDict { get; } = [];

    /// <summary>The story after which its monsters come.</summary>
    public DAAnimationByTrigger? CreateMonsterAfterAnimation { get; private set; }

    /// <summary>The player's hero has come to a place of the map.</summary>
    /// <returns>False when it must come again: another place is first.</returns>
    public bool onTriggerEnter(int nTriggerID, ActorBase actor)
    {
        foreach (var waiting in mTriggerDict.Values)
        {
            if (waiting?.ActiveByTriggerID == nTriggerID)
                waiting.ActiveByTriggerID = -1;
        }

        if (!mTriggerDict.TryGetValue(nTriggerID, out var trigger))
            return true;
        if (trigger is { Monsters.Count: > 0 })
        {
            foughtTriggers.Add(nTriggerID);
            sprungTriggers.Add(nTriggerID);
            CallMonsters(trigger);
            return true;
        }

        if (trigger is { ActiveByTriggerID: not -1 })
            return false;
        Release(nTriggerID);
        mTriggerDict.Remove(nTriggerID);
        return true;
    }

    /// <summary>The heroes are where the battle ends.</summary>
    public void onTriggerEndPoint() => Decide(isWon: true);

    public void onTriggerMonsterHp(ActorBase actor)
    {
        if (mTriggerMonsterHpActions.Find(story => story.MonsterID == actor.Info.ID) is not { } story ||
            story.MonsterPercent <= (float)actor.Info.Life / actor.Info.MaxLife)
            return;
        mTriggerMonsterHpActions.Remove(story);
        mTriggerActionList.Enqueue(story);
    }

    public void onTriggerMonsterCreateByID(int nID)
    {
        if (mTriggerMonsterCreateActions.Find(story => story.MonsterID == nID) is not { } story)
            return;
        mTriggerMonsterCreateActions.Remove(story);
        mTriggerActionList.Enqueue(story);
    }

    private void ReleaseFought()
    {
        foughtTriggers.ForEach(Release);
        foughtTriggers.Clear();
    }

    private void Release(int trigger)
    {
        foreach (var action in mTriggerPointActions.GetValueOrDefault(trigger) ?? [])
            mTriggerActionList.Enqueue(action);
    }

    private void TakeReleasedAction()
    {
        if (mTriggerAction is not null || !mTriggerActionList.TryDequeue(out var released))
            return;
        switch (released)
        {
            case DAMonsterByTrigger group:
                createArmy(ActorType.AT_Enemy, group.GroupID, group.Monsters);
                break;
            case DATrappedPoint point:
                Free(point.GroupID);
                break;
            case DAAnimationByMonsterHp { TriggerID: MovieTrigger } movie:
                mTriggerAction = movie;
                Battle.Current?.Run(playVideoAnimationByHp(movie));
                break;
            case DAAnimationByMonsterHp story:
                OnDealAnimation(story.AnimationID, onDialogFinishedWithoutDoNext);
                break;
            case DAAnimationByMonsterCreate story:
                OnDealAnimation(story.AnimationID, onDialogFinishedWithoutDoNext);
                break;
            case DAAnimationByTrigger story:
                CreateMonsterAfterAnimation = story;
                OnDealAnimation(story.AnimationID, onAnimationByTriggerDialogFinished);
                break;
        }
    }
}
