using ClientCore;
using Engine;
using static Game.DungeonArrayType;

namespace Game;

// The battles that begin here.
public partial class UGUI_FormationFightUI
{
    private const double ClickPause = 0.5;
    private const double RobPause = 1;

    private double preClickFight = double.NegativeInfinity;

    public void clickFight()
    {
        var now = Runtime.Clock.Time;
        if (!isGetMainTeam || now - preClickFight < ClickPause)
            return;
        switch (UGUI_DungeonArrayUI.dungeonArrayType)
        {
            case DAT_PVPSingleLine:
                clickPVPSingleLine();
                break;
            case DAT_ArenaAttack:
                clickAreanFight();
                break;
            case DAT_EndlessTower:
                clickEndlessTowerFight();
                break;
            case DAT_MineRobFight:
                clickMineRob();
                break;
            case DAT_HolloksExpulsion:
                clickWorldBoss();
                break;
            default:
                if (!StartStage())
                    return;
                break;
        }

        preClickFight = now;
    }

    public void clickEndlessTowerFight()
    {
        if (isGetMainTeam && Team(mheros.Length) is { } team)
            Client?.startOstrevandCrusadeBattle(team, "");
    }

    public void clickAreanFight()
    {
        if (!isGetMainTeam || Team(mheros.Length) is not { } team)
            return;
        SaveTeam();
        ArenaManager.Instance.onArenaStart(Global.arenaIndex, team);
    }

    public void clickMineRob()
    {
        if (!isGetMainTeam || RobManager.needAvoidRobMuchTimes || Team(Fighters) is not { } team)
            return;
        SaveTeam();
        RobManager.Instance.onRobStart();
        Client?.startPillage(UGUI_HuntingUI.targetIndex, team);
        RobManager.needAvoidRobMuchTimes = true;
        Run(setRobClickRate());
    }

    public void clickWorldBoss()
    {
        if (isGetMainTeam && Team(mheros.Length) is { } team)
            Client?.startHolloksExpulsionBattle(team);
    }

    public void clickPVPSingleLine()
    {
        if (Team(mheros.Length) is not { } team)
            return;
        if (team.Count < mheros.Length)
        {
            Message.Instance.sendNotice("You need 6 heroes to start!");
            return;
        }

        if (UIManager.Instance.getUI("PvPBattleUI") is not IPvPLobby lobby)
            return;
        lobby.SingleLineCreatTeam(team);
        UIManager.Instance.CloseUI(Object.Name);
    }

    private static IEnumerator<Wait?> setRobClickRate()
    {
        yield return Wait.Seconds(RobPause);
        RobManager.needAvoidRobMuchTimes = false;
    }

    private bool StartStage()
    {
        if (Team(Global.isHolloksExpulsionDungeon ? mheros.Length : Fighters) is not { } team)
            return false;
        SaveTeam();
        UGUI_HeroUIBase.currentCard = mheros[0].MyCard;
        var stage = UGUI_DungeonArrayUI.mDungeonID;
        if (UGUI_DungeonArrayUI.dungeonArrayType == DAT_GuildDungeon)
        {
            GuildDungeonData.Instance.StartNetwork();
            GuildDungeonData.Instance.StartGuildDungeon(stage, team);
        }
        else if (UGUI_DungeonInfoUI.mDgnInfoType == DungeonInfoType.T_VesmarSearch)
        {
            Client?.startVesmarSearchDungeon(stage, team);
        }
        else
        {
            Client?.startDungeon(stage, team, "");
        }

        return true;
    }

    /// <summary>The indexes of the heroes in the first places; none without a hero for the player to steer.</summary>
    private List<int>? Team(int places)
    {
        if (mheros[0].MyCard is not null)
            return [.. mheros.Take(places).Select(static h => h.MyCard).OfType<Card>().Select(static c => c.Index)];
        Message.Instance.sendNotice("The team is controlled by players and must be selected.");
        return null;
    }

    private void SaveTeam()
    {
        foreach (var place in mheros)
        {
            if (place.MyCard is { } hero)
                Client?.setMainTeam(hero.Index, place.mSlotIndex);
        }
    }
}
