using ClientCore;
using Engine;

namespace Game;

/// <summary>A fight in the arena, from the attack to the page with its result. Larger teams come in waves.</summary>
public sealed partial class ArenaManager : StoredTeamFight
{
    /// <summary>The fight that runs, is on its way, or was left last.</summary>
    public static ArenaManager Instance => Visit.Single<ArenaManager>();

    /// <summary>The rival's place in the list; −1 without a fight.</summary>
    public int mIndex { get; private init; } = -1;

    public string mChallengerUUID { get; private init; } = "";

    protected override Errand Errand { get; } = new ArenaErrand();

    private static PVPBattleData? SetUp => CommonPVPBattleData.Instance.mBattleData;

    /// <summary>Takes over the map that is there now.</summary>
    public void onEnterArena() => Enter(SetUp);

    /// <param name="gotoTypeStr">What the city opens in place of the arena.</param>
    public void Leave(string gotoTypeStr)
    {
        SceneManager.Instance.ResultGotoCitySelectType = gotoTypeStr;
        base.Leave();
    }

    protected override void Begin()
    {
        SendWave(isOwn: true);
        SendWave(isOwn: false);
    }

    /// <summary>Those who have waited come in. The others stay as they are, and so does the clock.</summary>
    protected override void OnSideFell(bool isOwn)
    {
        if (!SendWave(isOwn))
            base.OnSideFell(isOwn);
    }

    protected override void Report(Client client, bool isWon) =>
        client.arenaFinishAttack(isWon, mIndex, SetUp!.UUID, mChallengerUUID, Global.battleRecord?.toBytes());

    /// <returns>False when nobody of the side is left.</returns>
    private bool SendWave(bool isOwn)
    {
        var (team, fallen) = isOwn ? (SetUp!.Attackers, mSelfDeadID) : (SetUp!.Defenders, mEnemyDeadID);
        List<Card> wave = [.. team.Where(card => !fallen.Contains(card.ID)).Take(FrontLine)];
        if (isOwn)
            CreateSelfHero(wave);
        else if (mArenaState == DungeonState.DS_End)
            CreateEnemyHero(wave);
        else
            SendReserves(wave);
        return wave.Count > 0;
    }

    private void SendReserves(List<Card> wave)
    {
        mEnemyActorCount = wave.Count;
        foreach (var (i, card) in wave.Index())
        {
            var place = PlaceOf(isOwn: false, i);
            SendEnemy(card, place.Position, place.Rotation);
        }
    }

    [Hears]
    private void onArenaFinishAttack(
        bool ok, List<Reward> rewards, List<Reward> maxRankRewards, int pointChanged, int newRank, int oldRank, int newMaxRank, int oldMaxRank, string uuid)
    {
        if (uuid != SetUp?.UUID || !TakeAnswer())
            return;
        if (!ok)
        {
            Leave();
            Message.Instance.sendNotice("Processing battle data…");
            return;
        }

        UIManager.Instance.CloseUI("FightFontUI");
        UIManager.Instance.CloseUI("FightUI");
        UIManager.Instance.Open(new UGUI_ArenaUI.Arguments { mArenaFinishUI = true }, (_, window) =>
        {
            if (window is not UGUI_ArenaUI arena)
                return;
            if (Outcome == true)
                arena.OpenArenaBattleFinishWinPage(rewards, maxRankRewards, pointChanged, newRank, oldRank, newMaxRank, oldMaxRank);
            else
                arena.OpenArenaBattleFinishLosePage(SetUp?.Attackers.FirstOrDefault());
        });
    }
}
