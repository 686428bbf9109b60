using ClientCore;
using static ClientCore.ActivityDungeon.Type;
using static Game.DungeonArrayType;

namespace Game.Tests;

/// <summary>The team of one kind of battle, where the test is the game server.</summary>
public sealed class TeamPageTests : IDisposable
{
    private const int Heroes = 23;

    private readonly SessionStage game = new();

    private readonly List<Card> heroes =
    [
        .. Enumerable.Range(0, Heroes).Select(static i => new Card
            { Index = 50 + i, ID = 100001 + i, CardSubType = (Card.SubType)(i % 3), BattlePoint = 10, Level = Heroes - i, CurLife = 1 }),
    ];

    public TeamPageTests()
    {
        game.SignIn();
        Global.GuideKey = "me_Dawn&7_vo2";
        UGUI_DungeonArrayUI.mDungeonID = 1001005;
        UGUI_DungeonArrayUI.backToDungeonInfo = false;
    }

    private static UGUI_DungeonArray_MainPage Page => UIManager.Instance.getUI<UGUI_DungeonArrayUI>("DungeonArrayUI")!.mUGUI_DungeonArray_MainPage;

    private static string Team => string.Join(',', Page.mTeamCheckMemebers.Select(static p => p.MyCard is { } c ? c.ID - 100000 : 0));

    public void Dispose() => game.Dispose();

    [Fact]
    public void HeroesJoinAndLeave()
    {
        Open(DAT_Normal);
        Choose(1, 2, 3, 4);
        Assert.Equal("1,2,3", Team);
        Assert.Contains("30", game.Texts);
        game.Runtime.Advance(2);
        Assert.All(Page.mTeamCheckMemebers, static p => Assert.Equal(p.mHeroIconParentTransform, p.mHeroIconInfoObj!.Parent));
        game.Click("three0");
        Assert.Equal("0,2,3", Team);
        Confirm();
        Assert.Contains("The team is controlled by players and must be selected.", game.Texts);
        Choose(2, 4);
        Assert.Equal("4,0,3", Team);
        Page.onGetCards([.. heroes]);
        Assert.Equal("4,0,3", Team);
        Confirm();
        game.Until(() => game.Requests.OfType<C2S_StartDungeon>().Any());
        Assert.Equal([53, 52], game.Requests.OfType<C2S_StartDungeon>().Single().CardIndex);
        Assert.Equal("|100004|100003", PlayerFile.Read("_LocalTeam_T_Normal.txt"));
    }

    [Theory]
    [InlineData(DAT_Normal, T_Normal, "_LocalTeam_T_Normal.txt", "|100001|100005\r\n", "1,5,0")]
    [InlineData(DAT_Normal, T_Normal, "_LocalTeam_T_Normal.txt", "100001||x|100099|100005|100006|100007|", "1,5,6")]
    [InlineData(DAT_Normal, T_AgilityOnly, "_LocalTeam_T_AgilityOnly.txt", "|100001|100003|100006", "3,6,0")]
    [InlineData(DAT_ArenaAttack, T_Normal, "_LocalArenaTeam.txt", "|100002", "2,0,0")]
    public void TheLastTeamComesBack(DungeonArrayType mode, ActivityDungeon.Type admitted, string file, string text, string team)
    {
        PlayerFile.Write(file, text);
        UGUI_DungeonArrayUI.sActivityDungeonType = admitted;
        Open(mode);
        Assert.Equal(team, Team);
    }

    [Fact]
    public void FiltersShowOneRoleAndLockWhoIsNotAdmitted()
    {
        UGUI_DungeonArrayUI.sActivityDungeonType = T_AgilityOnly;
        Open(DAT_Normal);
        Assert.Equal((Heroes, 16), (Listed().Length, Listed().Count(static c => c.GetLockState())));
        game.Click("AssistTypeHeroButton-Toggle");
        game.Runtime.Advance(0.5);
        Assert.Equal((7, 0), (Listed().Length, Listed().Count(static c => c.GetLockState())));
        Choose(1);
        Assert.Equal("0,0,0", Team);
        Choose(3);
        Assert.Equal("3,0,0", Team);
    }

    [Theory]
    [InlineData(DAT_MineExploit, 2, "Feeding Ground hunts require a team of 3 heroes.")]
    [InlineData(DAT_PvPBattleDeathMatch, 4, "You need at least 5 heroes in your team to participate. Please add more heroes to continue.")]
    [InlineData(DAT_HeroCraft_PVAI, 5, "A Defensive Lineup must consist of 6 heroes.")]
    [InlineData(DAT_ArenaDefence, 0, "Please select battle heroes!")]
    public void ATeamThatIsTooSmallIsRefused(DungeonArrayType mode, int members, string notice)
    {
        Open(mode);
        Choose([.. Enumerable.Range(1, members)]);
        Confirm();
        Assert.Contains(notice, game.Texts);
    }

    [Fact]
    public void AnIncompleteTeamAttacksTheArenaOnlyWhenThePlayerSaysSo()
    {
        Open(DAT_ArenaAttack);
        Choose(1, 2);
        Confirm();
        var question = Message.Instance.mMessageBoxInfos.Single();
        Assert.Equal("Your battle formation has less than 3 heroes. Are you sure you want to continue?", question.szContent);
        question.callback!(false, false);
        Assert.Null(PlayerFile.Read("_LocalArenaTeam.txt"));
        question.callback(true, false);
        game.Until(() => game.Requests.OfType<C2S_ArenaAttack>().Any());
        Assert.Equal("|100001|100002", PlayerFile.Read("_LocalArenaTeam.txt"));
    }

    [Fact]
    public void WhoIsInAMineCannotHunt()
    {
        Open(DAT_MineExploit);
        game.Receive(new S2C_GetMineCards { Cards = [.. heroes.Take(4)] });
        game.Runtime.Advance(0.5);
        Assert.Equal(4, Listed().Count(static c => !c.mIsInTheMiningStateObj!.IsActive));
        Choose(2, 3, 4);
        Confirm();
        Assert.Equal([51, 52, 53], UGUI_MineMainUI.curSelectCards.Select(static c => c.Index));
        Assert.Null(UIManager.Instance.getUI("DungeonArrayUI"));
    }

    private static UGUI_DungeonArray_HeroTipsGrid[] Listed() => [.. Page.mOwnCardGroup.Object.GetInChildren<UGUI_DungeonArray_HeroTipsGrid>()];

    private void Open(DungeonArrayType mode)
    {
        UGUI_DungeonArrayUI.dungeonArrayType = mode;
        game.Open<UGUI_DungeonArrayUI>("DungeonArrayUI");
        game.Receive(new S2C_GetCards { Cards = heroes });
        game.Receive(new S2C_GetCards { Cards = null });
        if (mode == DAT_MineExploit)
            Page.onGetMineCards([.. heroes]);
        game.Runtime.Advance(0.5);
    }

    private void Choose(params int[] heroes)
    {
        foreach (var hero in heroes)
            Listed().SingleOrDefault(c => c.MyCard!.ID == 100000 + hero)?.mButtonObj!.Get<Engine.Button>()!.Press();
        game.Runtime.Advance();
    }

    private void Confirm()
    {
        (Page.mFightImgBtn.Object.IsActive ? Page.mFightImgBtn : Page.mFightTextBtn).Press();
        game.Runtime.Advance();
    }
}
