using ClientCore;
using Engine;
using static ClientCore.GuildDungeon;

namespace Game;

/// <summary>
/// A fight with the boss of the guild, whom other members fight at the same time. The server keeps his life: it hears of every
/// wound at once, and of those that others gave him the screen knows with each answer.
/// </summary>
public sealed partial class GuildDungeonData(int dungeonID, string battleUUID) : IGuildDungeon
{
    private const double mIntervalAutoRefreshBossLife = 2;

    /// <summary>What was told of wounds and isn't in the server's answers yet.</summary>
    private int unanswered;

    /// <summary>The first wound takes the attempt.</summary>
    private bool isAttemptTaken;

    /// <summary>The dungeon has begun anew, and the server knows this fight no more.</summary>
    private bool isReset;
    private double mNextAutoRefreshBossLifeTime;
    private ActorBase? mCurrentDungeonBossActorBase;

    /// <summary>The boss of the fight; none before he has come.</summary>
    public ActorBase? CurrentDungeonBossActorBase =>
        mCurrentDungeonBossActorBase ??= DungeonManager.Instance.mMonstersDict.Values.FirstOrDefault(static monster => monster.mIsBoss);

    private static Client? Client => GameUpdate.Instance.Client;

    private static double Now => Runtime.Current.Clock.Time;

    public void Begin(Battle battle)
    {
        Listen(battle.Scope);
        battle.Run(IntervalAutoUpdateBossLife());
    }

    public void SyncBossLife(int killHP)
    {
        mNextAutoRefreshBossLifeTime = Now + mIntervalAutoRefreshBossLife;
        isAttemptTaken |= killHP > 0;
        if (!isReset && Client?.syncBossLife(dungeonID, killHP) == true)
            unanswered += killHP;
    }

    public void LeaveGuildDungeon()
    {
        if (isAttemptTaken)
            Message.Instance.Ask("You will lose this attempt and its rewards if you exit now. Are you sure you want to do this?", Leave);
        else
            Leave();
    }

    private void Leave()
    {
        // Others may have killed him before the player has answered.
        if (!Global.isDungeonOver)
            Client?.leaveGuildDungeon(dungeonID, battleUUID);
    }

    /// <summary>Whoever does nothing to him still sees what others do.</summary>
    private IEnumerator<Wait?> IntervalAutoUpdateBossLife()
    {
        while (!Global.isDungeonOver)
        {
            if (Now >= mNextAutoRefreshBossLifeTime)
                SyncBossLife(0);
            yield return null;
        }
    }

    [Hears]
    private void OnSyncBossLife(BossStatus stat, int bossHP)
    {
        if (Client?.Question is { } question)
            OnUnanswered(question);
        if (stat == BossStatus.BS_Died)
            OnNotifyBossDied(dungeonID);
        else if (CurrentDungeonBossActorBase is not { } boss || Global.isDungeonOver)
            return;
        else if (boss.Info.Life > 0)
            ShowLife(boss, Math.Max(1, bossHP - unanswered));
        else if (unanswered == 0)
            SyncBossLife(bossHP);
    }

    /// <summary>Whether the server knows of a wound or not, its next answer tells; it would count twice for as long as the fight lasts.</summary>
    [Hears]
    private void OnUnanswered(Request question)
    {
        if (question is C2S_SyncBossLife { KillHP: var told })
            unanswered = Math.Max(0, unanswered - told);
    }

    [Hears]
    private void OnNotifyBossDied(int dungeon)
    {
        if (dungeon != dungeonID || isReset || Global.isDungeonOver)
            return;
        if (CurrentDungeonBossActorBase is { } boss)
            ShowLife(boss, 0);
        DungeonManager.Instance.EndOtherFights();
        DungeonManager.Instance.Decide(isWon: true);
    }

    [Hears]
    private void OnNotifyDungeonReset()
    {
        if (isReset)
            return;
        isReset = true;

        // Neither the time nor a monster decides a fight that doesn't count.
        if (Battle.Current is { } battle && !Global.isDungeonOver)
            battle.Pause(battle);
        SceneManager.Instance.OnMap.Add(Message.Instance.TellNews(
            "The dungeon of your organization has begun anew.", static (_, _) => DungeonManager.Instance.onLeaveDungeon()));
    }

    [Hears]
    private static void OnLeaveGuildDungeon(GuildSystem.Result result)
    {
        if (result == GuildSystem.Result.R_Ok)
            DungeonManager.Instance.onLeaveDungeon();
        else
            Refusals.Guild.Tell(result);
    }

    private static void ShowLife(ActorBase boss, int life)
    {
        boss.Info.Life = life;
        GameManager.Instance.mFightUI?.UpdateLifeBar(boss);
        boss.updateBossLifeBar();
    }
}
