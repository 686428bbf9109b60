using ClientCore;
using Engine;
using static Game.DungeonArrayType;

namespace Game;

// What the team is for: a battle, or a defence that the server keeps.
public partial class UGUI_DungeonArray_MainPage
{
    private const int DeathMatchHeroes = 5;
    private const int TournamentHeroes = 6;

    private bool canGoToPvP = true;

    private static bool NeedsLeader => Mode is DAT_Normal or DAT_GuildDungeon or DAT_PvPBattle or DAT_PvPBattleDeathMatch
        or DAT_EndlessTower or DAT_EndlessTower_Continue or DAT_MineRobFight;

    private static List<int> Indexes(IEnumerable<Card> heroes) => [.. heroes.Select(static c => c.Index)];

    public void OnSaveButtonClick()
    {
        GuideStepBase.TryComplete("GuideHunt.TryCompleteStep10");
        if (WhatIsMissing() is { } missing)
        {
            Message.Instance.sendNotice(missing);
            return;
        }

        switch (Mode)
        {
            case DAT_Normal or DAT_GuildDungeon:
                StartStage();
                break;
            case DAT_PvPBattle or DAT_PvPBattleDeathMatch:
                GoToPvPDeathMatch(true, false);
                break;
            case DAT_ArenaDefence:
                Client?.setArenaTeam(Indexes(NumberedTeam));
                break;
            case DAT_ArenaAttack or DAT_FriendFight:
                AskBeforeArenaAttack();
                break;
            case DAT_EndlessTower:
                EndlessTowerData.Instance.SetTeam(Team);
                EndlessTowerData.Instance.StartDungeon();
                break;
            case DAT_EndlessTower_Continue:
                EndlessTowerData.Instance.SetTeam(Team);
                EndlessTowerData.Instance.ChangeMember();
                break;
            case DAT_MineExploit:
                UGUI_MineMainUI.curSelectCards = [.. NumberedTeam];
                UGUI_MineMainUI.bUpdateCards = true;
                UIManager.Instance.CloseUI("DungeonArrayUI");
                break;
            case DAt_MineRobDefense:
                Client?.setPillageDefenseCards(Indexes(NumberedTeam));
                UIManager.Instance.CloseUI("DungeonArrayUI");
                break;
            case DAT_MineRobFight:
                WriteTeam(RobTeam, Team);
                new PillageErrand().Start(Client!, Indexes(Team));
                break;
            case DAT_HeroCraft_PVAI:
                Client?.setHerocraftDefenseTeam(Indexes(Team));
                UIManager.Instance.CloseUI("DungeonArrayUI");
                break;
        }
    }

    public void GotoArenaAttack(bool IsClickOk, bool isSelect)
    {
        if (!IsClickOk)
            return;
        WriteTeam(ArenaTeam, NumberedTeam);
        ArenaManager.Instance.onArenaStart(Global.arenaIndex, Indexes(NumberedTeam));
    }

    public void GoToPvPDeathMatch(bool IsClickOk, bool isSelect)
    {
        if (!canGoToPvP)
            return;
        canGoToPvP = false;
        Run(resetClickBtn());
        if (IsClickOk && UIManager.Instance.getUI("PvPBattleUI") is IPvPLobby lobby)
            lobby.setFightHero(Indexes(NumberedTeam), [.. NumberedTeam.Select(static c => c.Level)]);
    }

    private string? WhatIsMissing()
    {
        if (!Array.Exists(mTeamCheckMemebers, static p => p.GetAttachState()))
            return "Please select battle heroes!";
        if (NeedsLeader && !mTeamCheckMemebers[0].GetAttachState())
            return "The team is controlled by players and must be selected.";
        return Mode switch
        {
            DAT_PvPBattleDeathMatch when getFightMembers() < DeathMatchHeroes =>
                "You need at least 5 heroes in your team to participate. Please add more heroes to continue.",
            DAT_MineExploit when !CheckIsAllMemberForFight() => "Feeding Ground hunts require a team of 3 heroes.",
            DAT_HeroCraft_PVAI when Team.Count() < TournamentHeroes => "A Defensive Lineup must consist of 6 heroes.",
            _ => null,
        };
    }

    private void StartStage()
    {
        WriteTeam(StageTeam, Team);
        if (Global.achieveGuildType != AchieveGuildToDungeon.AGTD_None)
        {
            Global.achieveGuildType = AchieveGuildToDungeon.AGTD_None;
            Global.achieveDungeonGroup = Global.achieveDungeonID = -1;
        }

        UGUI_HeroUIBase.currentCard = mTeamCheckMemebers[0].MyCard ?? UGUI_HeroUIBase.currentCard;
        if (Client is { } client)
            UGUI_FormationFightUI.Errand.Start(client, Indexes(Team));
    }

    private void AskBeforeArenaAttack()
    {
        if (CheckIsAllMemberForFight())
        {
            GotoArenaAttack(true, false);
            return;
        }

        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = $"Your battle formation has less than {mTeamCheckMemebers.Length} heroes. Are you sure you want to continue?",
            callback = GotoArenaAttack,
        });
    }

    private IEnumerator<Wait?> resetClickBtn()
    {
        yield return Wait.Seconds(1);
        canGoToPvP = true;
    }
}
