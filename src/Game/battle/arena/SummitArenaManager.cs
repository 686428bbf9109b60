using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A match in the summit arena: up to three rounds, each between another pair of teams. Whoever wins two of them has won it.
/// </summary>
public sealed partial class SummitArenaManager : StoredTeamFight
{
    private const int RoundsToWin = 2;
    private const float RoundNameTime = 2;
    private const float RoundResultTime = 3;

    /// <summary>The match that runs, is on its way, or was left last.</summary>
    public static SummitArenaManager Instance => Visit.Single<SummitArenaManager>();

    /// <summary>The rival's place among those on offer; −1 without a match.</summary>
    public int mSummitIndex { get; private init; } = -1;

    public string mSummitChallengerUUID { get; private init; } = "";

    /// <summary>The round that is fought, from 0; the number of rounds fought once the match is decided.</summary>
    public int mSummitRound => mSummitRoundResult.Count;

    /// <summary>True for a round that was won.</summary>
    public List<bool> mSummitRoundResult { get; } = [];

    /// <summary>The player's team of this round; the first three begin.</summary>
    public IReadOnlyList<Card> mCurSelfTeam => Pair?.Attacker ?? [];

    /// <summary>The team that they meet.</summary>
    public IReadOnlyList<Card> mCurEnemyTeam => Pair?.Defender ?? [];

    protected override Errand Errand { get; } = new SummitArenaErrand();

    private static SummitArena.BattleData? SetUp => CommonPVPBattleData.Instance.mSummitBattleData;

    private static IFightUI? Screen => GameManager.Instance.mFightUI;

    private SummitArena.BattleTeamPair? Pair => SetUp?.TeamPairs.ElementAtOrDefault(mSummitRound);

    /// <summary>Takes over the map that is there now.</summary>
    public void onEnterSummitArena() => Enter(SetUp);

    /// <summary>Goes back to the city, and there to the summit arena.</summary>
    public override void Leave()
    {
        base.Leave();
        CommonPVPBattleData.Instance.mSummitBattleData = null;
    }

    protected override void Begin() => UIManager.Instance.OpenUIAsync("FightUI", (_, _) => BeginRound());

    protected override void OnTeamStands()
    {
        Screen?.UpdateSummitHeroesIcon();
        Screen?.showSummitRound(mSummitRound, 0);
        StartClock();
    }

    protected override IEnumerator<Wait?> ShowReady(IFightUI screen) => screen.showReadyRound(RoundNameTime, mSummitRound);

    protected override void OnSideFell(bool isOwn)
    {
        // Where somebody couldn't come in, the next one does.
        var place = PlaceOf(isOwn, slot: 0);
        if (!SummitRoundCoutinue(isOwn, place.Position, place.Rotation))
            EndRound(!isOwn);
    }

    protected override void OnTimeUp() => EndRound(isWon: false);

    protected override void Report(Client client, bool isWon)
    {
        // A match that didn't need all of its rounds tells them as if the winner had won each.
        client.summitArenaFinishAttack(
            isWon, mSummitRound == SummitArena.MAX_TEAM_NUM ? mSummitRoundResult : [isWon, isWon, isWon], mSummitIndex, SetUp!.UUID, mSummitChallengerUUID,
            Global.battleRecord?.toBytes());
    }

    private void BeginRound()
    {
        LookAtStart();
        mArenaState = DungeonState.DS_WaitRound;
        if (mCurSelfTeam.Count == 0 || mCurEnemyTeam.Count == 0)
        {
            ShowHeads();
            EndRound(mCurSelfTeam.Count > 0);
            return;
        }

        (mCurLivedSelfActor, mCurLivedEnemeyActor) = (new(mCurSelfTeam.Skip(FrontLine)), new(mCurEnemyTeam.Skip(FrontLine)));
        CreateSelfHero([.. mCurSelfTeam.Take(FrontLine)]);
        CreateEnemyHero([.. mCurEnemyTeam.Take(FrontLine)]);
        ShowHeads();
    }

    private static void ShowHeads()
    {
        Screen?.UpdateSummitHeroesIcon();
        Screen?.UpdateSummitEnemyIcon();
    }

    private void EndRound(bool isWon)
    {
        mArenaState = DungeonState.DS_WaitRound;
        Global.OpenAI = false;
        Screen?.showSummitRound(mSummitRound, isWon ? 1 : -1);
        mSummitRoundResult.Add(isWon);
        if (mSummitRoundResult.Count(round => round == isWon) == RoundsToWin)
            Decide(isWon);
        else
            Running?.Run(GoToNextRound(isWon));
    }

    private IEnumerator<Wait?> GoToNextRound(bool isWon)
    {
        if (Screen?.showSummitRoundResult(RoundResultTime, isWon) is { } result)
            Running!.Run(result);
        yield return Wait.Seconds(RoundResultTime);

        // Only those who fight now stay in memory.
        mSelfDict.Clear();
        mEnemyDict.Clear();
        (mSelfActorCount, mEnemyActorCount) = (0, 0);
        ActorManager.Instance.removeAllActor();
        GameManager.Instance.mRoles.Clear();
        GC.Collect();
        var load = new MapLoad();
        foreach (var card in mCurSelfTeam.Concat(mCurEnemyTeam))
            load.Prepare(card.ID);
        yield return Wait.Until(() => load.HasModels);
        if (Outcome is null)
            BeginRound();
    }

    [Hears]
    private void onSummitArenaFinishAttack(
        SysError result, bool win, List<Reward> maxRankRewards, int newRank, int oldRank, int newMaxRank, int oldMaxRank, string battleUUID)
    {
        if (battleUUID != SetUp?.UUID || !TakeAnswer())
            return;
        if (result != SysError.E_Ok)
        {
            Leave();
            Message.Instance.sendNotice("Data error.");
            return;
        }

        Running!.Run(ShowResult(win, maxRankRewards, newRank, oldRank));
    }

    private IEnumerator<Wait?> ShowResult(bool isWon, List<Reward> rewards, int newRank, int oldRank)
    {
        foreach (var part in Screen?.mFightCommonObjs ?? [])
            part.SetActive(false);
        if (!isWon)
            AudioManager.Instance.playLoseSource();
        for (var celebration = isWon ? Celebrate() : null; celebration?.MoveNext() == true;)
            yield return celebration.Current;
        Screen?.showSummitArenaResultPage(isWon, mSummitRoundResult, newRank, oldRank);
        if (rewards.Count > 0)
            Message.Instance.SendGetRewardPrompt(rewards);
    }
}
