/*
 * Feeds server messages into a joined game and checks what becomes of them in the player's record,
 * in Global, in the host calls and in the windows. SessionStage.Receive delivers a message, and
 * where a window or text takes a few frames to show, the test advances the runtime or waits for
 * the text. The constructor joins before each test, so there is always a player of level 9 to
 * begin with. Several tests depend on being in the city, which they set through Global or the map
 * type.
 */
using ClientCore;
using static ClientCore.AttributeType;
using static ClientCore.ModifiedAttributeType;

namespace Game.Tests;

public sealed class PlayerNoticeTests : IDisposable
{
    private readonly SessionStage game = new();

    public PlayerNoticeTests() => game.Join();

    public void Dispose() => game.Dispose();

    [Fact]
    public void SingleValuesKeepThePlayersRecordCurrent()
    {
        // The absolute value is 1000 plus the number of the type, so a value that lands in the
        // wrong field gives itself away: 1016 can only come from type 16. Distinct drops enum
        // names that share a number, and the level has a test of its own.
        foreach (var type in Enum.GetValues<ModifiedAttributeType>().Distinct().Where(static t => t is not (MAT_Level or MAT_Count)))
            game.Receive(new S2C_NotifyModified { AttrType = type, Value = 1200, AbsValue = 1000 + (int)type });

        var player = game.Player;
        Assert.Equal((1000, 1001, 1003, 1006, 1010), (player.Gold, player.Gems, player.Vitality, player.SkillPoint, player.VipLevel));
        // Experience takes the absolute value, while its maximum comes from the other one, 1200.
        Assert.Equal((1004, 1200), (player.Experience, player.MaxExperience));
        Assert.Equal((1016, 1018, 1023, 1031), (player.GemsCardDrawTicket, player.GemsEquipDrawTicket, player.VIPCardDrawTicket, player.SummitArenaPoint));
        // Arena points stay at 0 and the level at 9, because nothing that was sent may touch them.
        Assert.Equal((0, 9), (player.ArenaPoint, player.Level));
    }

    [Fact]
    public void ANewLevelIsToldEverywhereAndShownInTheCity()
    {
        var attribution = game.Runtime.Provide<Attribution>(new RecordingAttribution());
        game.Host.Calls.Clear();
        var most = game.Player.MaxVitality;
        // Level 10 is sent twice, and the repetition must not be told again: the host hears of 10
        // and 11 once each.
        foreach (var level in (ReadOnlySpan<int>)[10, 10, 11])
            game.Receive(new S2C_NotifyModified { AttrType = MAT_Level, AbsValue = level });
        // Only the difference between the limits of level 9 and 11 is added, whatever else the
        // player's maximum already contained.
        Assert.Equal(Player.MaxVitalityAt(11) - Player.MaxVitalityAt(9), game.Player.MaxVitality - most);
        // The arguments of infoUpdate are cut off, as only the order of the calls matters here.
        Assert.Equal(["infoUpdate", "infoFBEvent(Level 10)", "infoUpdate", "infoFBEvent(Level 11)"],
            game.Host.Calls.Select(static c => c.StartsWith("infoUpdate", StringComparison.Ordinal) ? "infoUpdate" : c));
        Assert.Equal(["Level 10"], ((RecordingAttribution)attribution).Events);

        game.Runtime.Advance(0.5);
        // Outside the city the window for the new level is held back; it opens in the first frame
        // after the player is there, with 10 as the level before the latest rise.
        Assert.Null(game.OpenWindow);
        Global.isInCityMap = true;
        game.Runtime.Advance();
        Assert.Equal(("TeamUpgradeUI", 10), (game.OpenWindow, UGUI_TeamUpgradeUI.preTeamGrade));
    }

    [Fact]
    public void ANewLevelBeginsTheGuideThatWaitsForIt()
    {
        // The first line is a heading and is passed over. The second describes guide 11, which
        // waits for level 12, so reaching 11 must not start it yet.
        GuideManager.Instance.LoadGuideConfig("heading\n11\t1\t\t\t0\t0\t1\t12\t\t0\t0\t0\t\t0\t\t0\t\t\t\t\tHello\t");
        GuideManager.Instance.InitManager();
        game.Runtime.Advance();
        foreach (var (level, guide) in (ReadOnlySpan<(int, int?)>)[(11, null), (12, 11)])
        {
            game.Receive(new S2C_NotifyModified { AttrType = MAT_Level, AbsValue = level });
            game.Runtime.Advance(0.1);
            Assert.Equal(guide, GuideManager.Instance.currentGuide?.ID);
        }
    }

    [Fact]
    public void ANewDayHasAPresentForSigningIn()
    {
        // Hearing the same day again changes nothing; only the step from the 30th to the 31st
        // takes back the mark for having signed in. The check at the top of the loop covers the
        // first two messages, the one after it the third.
        foreach (var (day, hour) in (ReadOnlySpan<(int, int)>)[(30, 23), (30, 23), (31, 0)])
        {
            Assert.True(Global.isSignedToday);
            game.Root.onServerTime(2026, 12, day, hour, 59, 0, 0);
        }
        Assert.False(Global.isSignedToday);
    }

    [Fact]
    public void SmallRewardsAreToldInPassing()
    {
        game.Receive(new S2C_NotifyGotRewards { Rewards = [new NReward(AT_Vitality, 60)] });
        // What the code calls vitality is shown to players as Stamina.
        game.UntilText("Obtained 60 Stamina");
    }

    [Fact]
    public void TheLatestTwentyMessagesOfEachChannelAreKept()
    {
        // These are the messages "0" to "20". With the system message after them the world channel
        // has received 22, so the two oldest fall out and the list runs from "2" to "system".
        for (var i = 0; i < 21; i++)
            Say(ChatTypes.Channel.C_World, ChatTypes.WorldType.WT_Normal, $"{i}");
        // A system message is kept twice, in the list of its channel and in the one for system
        // messages.
        Say(ChatTypes.Channel.C_World, ChatTypes.WorldType.WT_System, "system");
        // The message for this channel must turn up in none of the lists checked below.
        Say(ChatTypes.Channel.C_Horse, ChatTypes.WorldType.WT_Normal, "nowhere");
        Say(ChatTypes.Channel.C_Private, ChatTypes.WorldType.WT_Normal, "private");
        Assert.Equal((20, "2", "system"), (Global.chatWorldInfoList.Count, Global.chatWorldInfoList[0].Message, Global.chatWorldInfoList[^1].Message));
        Assert.Equal((1, 1, 0), (Global.chatSystemInfoList.Count, Global.chatPrivateInfoList.Count, Global.chatGuildInfoList.Count));
        Assert.True(UGUI_MainUI.isChatHintEnable);

        Say(ChatTypes.Channel.C_World, ChatTypes.WorldType.WT_MessageBox, "Maintenance at noon");
        game.UntilText("Maintenance at noon");

        void Say(ChatTypes.Channel channel, ChatTypes.WorldType type, string text) =>
            game.Receive(new S2C_Chat { Channel = (int)channel, Type = (int)type, Message = text });
    }

    [Theory]
    [InlineData("""{"AccRewards":{"Status":0},"Rewards":[[1,{"Status":2}],[2,{"Status":0}]]}""", true, false)]
    [InlineData("""{"AccRewards":{"Status":1},"Rewards":[]}""", false, true)]
    [InlineData("""{"AccRewards":{"Status":0},"Rewards":[[1,{"Status":1}]]}""", false, true)]
    [InlineData("""{"AccRewards":{"Status":0},"Rewards":[[1,{"Status":3}]]}""", true, true)]
    [InlineData("{}", false, false)]
    [InlineData("broken", false, false)]
    public void TheDailyRewardsOpenWhileOneWaits(string reply, bool isSigned, bool opens)
    {
        // Starting from false shows that a true mark comes from the reply. An empty or broken
        // reply leaves it false and opens nothing.
        Global.isSignedToday = false;
        SceneManager.Instance.mMapType = MapType.MT_City;
        game.Receive(new S2C_GetActivityInfo { ActID = 13, JsonString = reply });
        // An answer that nobody asked for only updates the mark. The window opens for the same
        // answer once OfferPresents has been called, and then only if a reward can be had, as with
        // status 1 or 3 in the cases above.
        Assert.Equal((isSigned, null), (Global.isSignedToday, game.OpenWindow));
        game.Root.OfferPresents();
        game.Receive(new S2C_GetActivityInfo { ActID = 13, JsonString = reply });
        Assert.Equal(opens ? "SignUI" : null, game.OpenWindow);
    }

    [Theory]
    [InlineData("FriendUI", MapType.MT_City, "FriendUI")]
    [InlineData("FriendUI", MapType.MT_Dungeon, null)]
    [InlineData(5, MapType.MT_City, null)]
    public void TheServerOpensWindowsInTheCity(object name, MapType map, string? opened)
    {
        SceneManager.Instance.mMapType = map;
        // The name travels as a loose value, so it may be something other than text; the number 5
        // must be passed over without opening a window.
        var message = new TextProtocol("S2C_OpenUI") { DataList = { new TextProtocolData { mValue = name } } };
        game.Receive(new S2C_TextProtocol { Data = message });
        Assert.Equal(opened, game.OpenWindow);
    }

    [Fact]
    public void WhoeverLosesTheirGuildLeavesItsWindows()
    {
        // The name contains markup on purpose: it has to appear in the messages exactly as it was
        // sent.
        game.Receive(new S2C_NotifyUserHaveGuild { GuildName = "<b>Dawn", GuildUUID = "guild-1" });
        game.UntilText("You have been approved to join the organization <b>Dawn!");
        game.Click("okBtn");
        Assert.Equal(("<b>Dawn", "guild-1"), (game.Player.GuildName, game.Player.GuildUUID));
        game.Receive(new S2C_NotifyUserKicked());
        // The farewell still names the organization although the record is empty afterwards, so
        // the text has to be made before the name is cleared.
        game.UntilText("You have been removed from the organization <b>Dawn.");
        Assert.Equal(("", ""), (game.Player.GuildName, game.Player.GuildUUID));
    }

    [Fact]
    public void ArtifactEffectsAreRememberedForEachPlayer()
    {
        Global.cardHalidomEffectDictionary[21] = 3;
        // The settings are stored under the UUID of the current player, me-1. Changing to another
        // player empties the dictionary, and coming back reads the 21 and 3 again.
        game.Root.SaveCardHalidomEffectSettings();
        game.Receive(new S2C_GetPlayer { Player = { UUID = "../other" } });
        Assert.Empty(Global.cardHalidomEffectDictionary);
        game.Receive(new S2C_GetPlayer { Player = { UUID = "me-1" } });
        Assert.Equal([new(21, 3)], Global.cardHalidomEffectDictionary);

        // Lines are a card and its effect, parted by a bar. A line whose card is no number and an
        // empty one are skipped, and a third value is ignored, so "24|2|9" becomes 24 and 2.
        Utils.WriteFile(Utils.GetDocumentPath() + "halidomEffect_me-1.txt", "21|4\r\nx|1\r\n\r\n24|2|9\r\n"u8.ToArray());
        game.Root.LoadCardHalidomEffectSettings();
        Assert.Equal([new(21, 4), new(24, 2)], Global.cardHalidomEffectDictionary);
    }

    private sealed class RecordingAttribution : Attribution
    {
        public List<string> Events { get; } = [];

        public override void Track(string eventName, params ReadOnlySpan<(string Key, string Value)> values) => Events.Add(eventName);
    }
}
