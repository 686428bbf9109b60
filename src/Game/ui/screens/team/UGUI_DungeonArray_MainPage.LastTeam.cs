using System.Globalization;
using ClientCore;
using static Game.DungeonArrayType;

namespace Game;

// The team that the page begins with: that of the last battle of a kind, which is kept on this machine, or one that the server keeps.
public partial class UGUI_DungeonArray_MainPage
{
    private const string ArenaTeam = "_LocalArenaTeam.txt";
    private const string RobTeam = "_LocalMineRobFightTeam.txt";
    private const string FriendTeam = "_LocalFriendFightTeam.txt";

    private List<Player.MainTeamSlotInfo>? mainTeam;
    private bool isDefenceKnown;

    /// <summary>The player chooses now: nothing that arrives late changes the team.</summary>
    private bool isTeamRestored;

    private static string StageTeam => $"_LocalTeam_{UGUI_DungeonArrayUI.sActivityDungeonType}.txt";

    private bool IsTeamKnown => Mode switch
    {
        DAT_PvPBattle or DAT_PvPBattleDeathMatch => mainTeam is not null,
        DAt_MineRobDefense => isDefenceKnown,
        _ => true,
    };

    public void updateDeathMatchFormation(List<Player.MainTeamSlotInfo> infos)
    {
        mainTeam = infos;
        RestoreTeam();
    }

    [Hears]
    public void onGetPillageDefenseCards(List<Card> cards)
    {
        RobManager.giveTodungeonArrayList = cards;
        isDefenceKnown = true;
        RestoreTeam();
    }

    public void findFightTeamInLocal()
    {
        if (Mode is DAT_EndlessTower or DAT_EndlessTower_Continue)
        {
            ClearTeamCheckMemebers();
            return;
        }

        var heroes = Mode switch
        {
            DAT_Normal or DAT_GuildDungeon => ReadTeam(StageTeam),
            DAT_ArenaDefence => Global.arenaTeam?.Cards.Select(static c => c.ID),
            DAT_ArenaAttack => ReadTeam(ArenaTeam),
            DAt_MineRobDefense => RobManager.giveTodungeonArrayList.Select(static c => c.ID),
            DAT_MineRobFight => ReadTeam(RobTeam),
            DAT_FriendFight => ReadTeam(FriendTeam),
            _ => null,
        };
        if (heroes is null)
            return;
        var team = mTeamCheckMemebers;
        var next = 0;
        foreach (var id in heroes.Distinct())
        {
            if (next == team.Length)
                break;
            if (mAllCards.Find(c => c.ID == id) is not { } hero)
                continue;
            team[next].Attach(hero, true);
            if (Mode is DAT_Normal or DAT_GuildDungeon && Filter(team[next]))
                team[next].ClearCard();
            else
                next++;
        }

        CalculateBattlePoint();
    }

    private void RestoreTeam()
    {
        if (isTeamRestored || mAllCards.Count == 0 || !IsTeamKnown)
            return;
        isTeamRestored = true;
        if (mainTeam is null)
            findFightTeamInLocal();
        else
            ShowMainTeam(mainTeam);
        UpdateCurrentMemberSelectState();
    }

    private void ShowMainTeam(List<Player.MainTeamSlotInfo> infos)
    {
        foreach (var (place, info) in mTeamCheckMemebers.Zip(infos))
        {
            if (mAllCards.Find(c => c.Index == info.CardIndex) is { } hero)
                place.Attach(hero, true);
        }

        CalculateBattlePoint();
    }

    /// <summary>The ids of heroes, each behind a bar: "|101|205".</summary>
    private static List<int>? ReadTeam(string file)
    {
        if (PlayerFile.Read(file) is not { } text)
            return null;
        List<int> heroes = [];
        foreach (var item in text.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (int.TryParse(item, CultureInfo.InvariantCulture, out var id))
                heroes.Add(id);
        }

        return heroes;
    }

    private static void WriteTeam(string file, IEnumerable<Card> heroes) => PlayerFile.Write(file, string.Concat(heroes.Select(static c => $"|{c.ID}")));
}
