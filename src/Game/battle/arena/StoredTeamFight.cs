using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A fight against a team that another player has left behind. Both teams meet on the places below "ArenaPoint", and the
/// server hears how it ended. Each fight is a new one, so nothing of an earlier one can show.
/// </summary>
public abstract partial class StoredTeamFight : ITeamFight
{
    /// <summary>How many of a team stand on the field at a time.</summary>
    protected const int FrontLine = 3;

    private const int Duration = 180;
    private const int Minute = 60;
    private const int ReadyTime = 3;

    private readonly OrderedDictionary<int, ActorBase> own = [];
    private readonly OrderedDictionary<int, ActorBase> others = [];
    private readonly Dictionary<int, SceneObject> ownPlaces = [];
    private readonly Dictionary<int, SceneObject> otherPlaces = [];
    private readonly Ending ending = new();

    /// <summary>The player's units on the field by the ids of their scene objects, in the order in which they came.</summary>
    public IDictionary<int, ActorBase> mSelfDict => own;

    /// <inheritdoc cref="mSelfDict"/>
    public IDictionary<int, ActorBase> mEnemyDict => others;

    /// <summary>The cards of those who fell.</summary>
    public List<int> mSelfDeadID { get; } = [];

    /// <inheritdoc cref="mSelfDeadID"/>
    public List<int> mEnemyDeadID { get; } = [];

    public DungeonState mArenaState { get; protected set; } = DungeonState.DS_End;

    /// <summary>The seconds that are left.</summary>
    public int mStartTime { get; private set; }

    /// <summary>The player's heroes who are still to come.</summary>
    public int mSelfActorCount { get; protected set; }

    /// <inheritdoc cref="mSelfActorCount"/>
    public int mEnemyActorCount { get; protected set; }

    /// <summary>The result, once it is decided.</summary>
    public bool? Outcome => ending.IsWon;

    /// <summary>How the winners stand in the end.</summary>
    public VictoryPose Pose { get; private set; } = new(null, new Dictionary<int, SceneObject>());

    /// <summary>For whom it is fought. Its screen and the behaviour of the heroes belong to it.</summary>
    protected abstract Errand Errand { get; }

    /// <summary>The teams stand still and look at each other first.</summary>
    protected virtual bool HasReadyTime => true;

    /// <summary>How the others behave.</summary>
    protected virtual string EnemyAI => Errand.HeroAI!;

    protected static Battle? Running => Battle.Current;

    /// <summary>Takes over the map that is there now.</summary>
    /// <param name="setUp">What the server has told of the fight.</param>
    protected void Enter(object? setUp)
    {
        if (setUp is null)
        {
            Log.Error($"{GetType().Name} has no fight");
            Leave();
            return;
        }

        var battle = Battle.Begin();
        (battle.TeamFight, battle.Ending, battle.Errand) = (this, ending, Errand);
        Listen(battle.Scope);
        var wasAutoFight = Global.isAutoFight;
        battle.Scope.Add(static () => Global.isAutoFight = true, () => Global.isAutoFight = wasAutoFight);
        Global.isPvPBattle = false;
        Global.OpenAI = !HasReadyTime;
        Global.battleData = null;
        battle.Clock.TimeScale = 1;
        var game = GameManager.Instance;
        game.clearSingleRecord();
        game.ArenaFight.Clear();
        game.ArenaEnemyFight.Clear();
        ReadPlaces();
        CameraManager.Instance.InitCameraSet();
        LookAtStart();
        UIManager.Instance.PreLoadUI("FightUI");
        UIManager.Instance.OpenUIAsync("FightFontUI", (_, _) => Begin());
    }

    /// <summary>Everything is ready for the first units.</summary>
    protected abstract void Begin();

    /// <summary>Shows where the player's team begins.</summary>
    protected void LookAtStart()
    {
        CameraManager.Instance.mCameraFollow = true;
        CameraManager.Instance.setCameraPosition(Place(ownPlaces, 0).Position);
    }

    /// <summary>Tells that the fight is about to begin.</summary>
    protected virtual IEnumerator<Wait?> ShowReady(IFightUI screen) => screen.showReadyCount(ReadyTime);

    /// <summary>Nobody of a side is left on the field, nor on the way there.</summary>
    /// <param name="isOwn">The player's side.</param>
    protected virtual void OnSideFell(bool isOwn) => Decide(!isOwn);

    /// <summary>The time is over while both sides stand.</summary>
    protected virtual void OnTimeUp() => Decide(isWon: false);

    /// <summary>A second of the fight has passed.</summary>
    protected virtual void OnSecond()
    {
    }

    /// <summary>A full number of minutes is left, three of them at the beginning.</summary>
    protected virtual void OnMinute(int left)
    {
    }

    /// <summary>Sends the result, maybe more than once.</summary>
    protected abstract void Report(Client client, bool isWon);

    /// <summary>Goes back to the city.</summary>
    public virtual void Leave()
    {
        DungeonManager.Instance.releaseFightResource();
        CommonPVPBattleData.Instance.mBattleData = null;
        SceneManager.Instance.GoHome(Errand);
    }

    /// <summary>Ends the fight: the first result stands, and the server is told of it until it answers.</summary>
    protected void Decide(bool isWon)
    {
        if (Running is not { } battle || !ending.Decide(isWon))
            return;
        mArenaState = DungeonState.DS_End;
        Global.OpenAI = false;
        Global.endBattleRecord();
        GameManager.Instance.sendSingleRecordtoServer();
        battle.Run(ending.Report.Ask(client => Report(client, isWon), Leave));
    }

    /// <summary>Takes the server's answer to the result.</summary>
    /// <returns>False when it was there before, or when none is waited for.</returns>
    protected bool TakeAnswer() => Outcome is not null && Running is not null && ending.Report.TakeAnswer();

    /// <summary>Lets the heroes who still stand be seen as winners, where the map has places for it.</summary>
    public IEnumerator<Wait?> Celebrate()
    {
        yield return Wait.Seconds(1);
        AudioManager.Instance.playWinSource();
        if (!Pose.IsPossible)
            yield break;
        var heroes = own.Values.Where(static hero => hero.mIsAlive).ToList();
        for (var pose = Pose.Take(heroes); pose.MoveNext();)
            yield return pose.Current;
        foreach (var hero in heroes)
            hero.mAnimator?.Play("winIdle");
        yield return Wait.Seconds(3);
    }

    public virtual void GiveUp() => Decide(isWon: false);

    public void CheckOver()
    {
        if (mArenaState != DungeonState.DS_Start)
            return;
        if (IsGone(isOwn: true))
            OnSideFell(isOwn: true);
        else if (IsGone(isOwn: false))
            OnSideFell(isOwn: false);
    }

    /// <summary>Starts the clock, after a moment in which the teams look at each other.</summary>
    protected void StartClock()
    {
        mStartTime = Duration;
        ShowTime();
        Running?.Run(Count());
    }

    private IEnumerator<Wait?> Count()
    {
        if (HasReadyTime)
        {
            mArenaState = DungeonState.DS_Prepare;
            if (GameManager.Instance.mFightUI is { } screen)
                Running!.Run(ShowReady(screen));
            yield return Wait.Seconds(ReadyTime);

            // Whoever gave up meanwhile fights no more.
            if (mArenaState != DungeonState.DS_Prepare)
                yield break;
            DrawFirstMoves();
        }
        else
        {
            // The last hero is on the field, but nothing reaches him before the next frame.
            yield return null;
            if (Outcome is not null)
                yield break;
        }

        mArenaState = DungeonState.DS_Start;
        Global.OpenAI = true;
        OnMinute(mStartTime / Minute);
        CheckOver();
        while (mArenaState == DungeonState.DS_Start)
        {
            yield return Wait.Seconds(1);
            if (mArenaState != DungeonState.DS_Start)
                yield break;
            mStartTime--;
            ShowTime();
            Global.updateBattleActorInfo(own);
            OnSecond();
            if (mStartTime % Minute == 0)
                OnMinute(mStartTime / Minute);
            if (mStartTime <= 0)
                OnTimeUp();
        }
    }

    /// <summary>
    /// Of two who strike at the same time, the first one wins, and units act in the order in which they came: the defenders would
    /// always be first. So everybody begins a moment later, by chance.
    /// </summary>
    private void DrawFirstMoves()
    {
        const float LongestDelay = 0.5f;
        foreach (var unit in own.Values.Concat(others.Values))
            unit.Get<AIOnCharacter>()?.SetAIActionCD(Runtime.Current.Random.NextSingle() * LongestDelay);
    }

    private void ShowTime() => GameManager.Instance.mFightUI?.setTopRightLabel(UIManager.Instance.GetCountDownWithoutHour(mStartTime));
}
