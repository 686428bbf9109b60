/*
 * Plays the game server for the mail window: the tests send letter lists and answers, and read the
 * requests that the client made. The constructor signs in, sets a player and opens the window, in
 * that order, and each test then begins with Receive. Letters are sorted newest first, and this
 * order also decides which one is shown and in which order presents are claimed. Answers to claims
 * carry only a result in these tests, so they count for the requests in the order these were sent.
 */
using System.Globalization;
using ClientCore;
using Engine;
using static ClientCore.Mail.MailResult;

namespace Game.Tests;

/// <summary>The player's letters, where the test is the game server.</summary>
public sealed class MailWindowTests : IDisposable
{
    private readonly SessionStage game = new();

    public MailWindowTests()
    {
        game.SignIn();
        Global.player = new Player();
        game.Open<UGUI_Mail>("MailUI");
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheNewestLetterIsReadFirstAndAnyOtherAtAClick()
    {
        Receive(Letter(3, "old"), Letter(9, "new\\nest"));
        // The body holds a backslash and an n, which the window turns into a line break, so two
        // texts appear.
        Assert.Equal(["new", "est"], game.Texts.Where(static t => t is "new" or "est" or "old"));
        game.Click(-398, 123);
        Assert.Contains("old", game.Texts);
        // A newer letter arrives at the top, but the one being read stays open.
        Receive(Letter(3, "old"), Letter(9, "newest"), Letter(12, "later"));
        Assert.Contains("old", game.Texts);
        Receive();
        Assert.DoesNotContain("old", game.Texts);
    }

    [Theory]
    [InlineData("2026-02-01 00:00:00", "2025-12-31 23:59:59")]
    [InlineData("2026-02-01 10:00:00", "2026-02-01 09:59:59")]
    [InlineData("2026-02-01 10:00:01", "2026-02-01 10:00:00")]
    public void LettersAreSortedToTheSecond(string newer, string older)
    {
        // The older letter is sent first, so the order on screen must come from sorting. The first
        // pair has the higher month in the older year, so the year has to count first.
        Receive(Sent(older), Sent(newer));
        // A heading can stand both in the list and above the open letter, hence Distinct.
        Assert.Equal([newer, older], game.Texts.Where(t => t == newer || t == older).Distinct());

        static Mail Sent(string time)
        {
            var at = DateTime.Parse(time, CultureInfo.InvariantCulture);
            return new Mail
            {
                UUID = time, Head = time, CreateTimeYear = at.Year, CreateTimeMonth = at.Month, CreateTimeDay = at.Day,
                CreateTimeHour = at.Hour, CreateTimeMinute = at.Minute, CreateTimeSecond = at.Second,
            };
        }
    }

    [Theory]
    [InlineData(0, "Lasts 1 hour")]
    [InlineData(86399, "Lasts 23 hours")]
    [InlineData(86400, "Lasts 1 day 0 hours")]
    [InlineData(180000, "Lasts 2 days 2 hours")]
    public void ALetterTellsHowLongItStays(int seconds, string text)
    {
        // Whole hours are rounded down but never below one in all: 0 gives 1 hour, 86399 gives 23,
        // and 180000 is two days and 7200 seconds.
        Receive(new Mail { ValidTime = seconds });
        Assert.Contains(text, game.Texts);
    }

    [Theory]
    [InlineData(0, 0, "Delete", false)]
    [InlineData(1, 0, "Delete", false)]
    [InlineData(1, 111, "Claim", false)]
    [InlineData(2, 111, "Delete", true)]
    public void ALetterOffersWhatCanBeDoneWithIt(int flag, int gold, string button, bool isClaimed)
    {
        Receive(Letter(1, "a", flag, gold));
        // Claiming needs presents and a flag other than 2. With flag 2 they count as claimed and
        // turn grey, and claiming all is possible only while something is left to claim.
        Assert.Equal((button, isClaimed, button == "Claim"), (Window.mAchieveText.Text, game.Texts.Contains("Claimed"), Window.mOneKeyGetBtn.IsInteractable));
        Assert.All(Presents, cell => Assert.Equal(isClaimed ? Looks.Grey : null, cell.mRewardInfoIconImage!.Look));
        Assert.Equal(gold > 0 ? 1 : 0, Presents.Count());
    }

    [Fact]
    public void EachLettersPresentsAreShownOnceTheyAreThePlayers()
    {
        const int known = 100021;
        // The player already owns this card, so the card in the letter is shown as 20 of its
        // shards.
        ClientData.CardsData.Cards.Add(new Card { ID = known });
        var gift = Letter(1, "a", 1, 111);
        gift.Rewards.Add(new NReward(AttributeType.AT_Card, known));
        Receive(gift, Letter(2, "b", 2, 222), Letter(3, "c", 1, 333));
        game.DoubleClick("claimAll");
        game.Until(() => Claims.Length == 2);
        // The newest comes first, letter 2 is skipped as claimed, and the double click asks for
        // nothing twice.
        Assert.Equal(["3", "1"], Claims);
        // The first answer belongs to letter 3, so its 333 gold must be missing from what is
        // shown.
        game.Send(new S2C_GetRewardByMail { Result = MR_NotEnoughSpace });
        game.Send(new S2C_GetRewardByMail { Result = MR_Ok });
        game.UntilOpen("GetRewardPromptBoxUI");
        var given = UIManager.Instance.getUI("GetRewardPromptBoxUI")!.Object.GetInChildren<UGUI_BaseRewardTipsGrid>().Select(static c => $"{string.Join(',', c.MyReward!.ToJson())}");
        Assert.Equal(["0,111", $"8,7,{CardTemplate.ShardOf(known)},20"], given);
    }

    [Fact]
    public void WhoeverLeavesBeforeTheAnswersIsToldAllAtOnce()
    {
        Receive(Letter(1, "a", 1, 111), Letter(2, "b", 1, 222), Letter(3, "c", 1, 444));
        game.Click("claimAll");
        game.Until(() => Claims.Length == 3);
        UIManager.Instance.CloseUI("MailUI");
        game.Send(new S2C_GetRewardByMail { Result = MR_NotEnoughSpace });
        game.Send(new S2C_GetRewardByMail { Result = MR_Ok });
        game.Send(new S2C_GetRewardByMail { Result = MR_Ok });
        game.UntilOpen("GetRewardPromptBoxUI");
        // The refusal falls on letter 3 with its 444, and the other two add up to 222 + 111 = 333.
        game.UntilText("333");
    }

    [Fact]
    public void AfterADeletedLetterComesItsNeighbour()
    {
        Receive(Letter(1, "a", 2, 111), Letter(2, "b"), Letter(3, "c"));
        Assert.Contains("c", game.Texts);
        // Picks the third row, the oldest letter, so that its neighbour differs from the newest
        // one.
        game.Click(-398, 31);
        game.Click("achieveBtn");
        game.UntilAsked<C2S_RemoveMail>(static r => r.MailUUID == "1");
        // Counted before the answer, because a removed letter makes the window ask for the list
        // again.
        var lists = game.Requests.OfType<C2S_GetMailList>().Count();
        game.Send(new S2C_RemoveMail { Result = MR_Ok });
        game.Until(() => game.Requests.OfType<C2S_GetMailList>().Count() > lists);
        Receive(Letter(2, "b"), Letter(3, "c"));
        // Falling back to the newest letter would show "c" here.
        Assert.Equal("b", Window.mContent.Text);
        Assert.Empty(Claims);
    }

    private static UGUI_Mail Window => UIManager.Instance.getUI<UGUI_Mail>("MailUI")!;

    private static IEnumerable<UGUI_BaseRewardTipsGrid> Presents => Window.gridElement.Object.GetInChildren<UGUI_BaseRewardTipsGrid>();

    private string[] Claims => [.. game.Requests.OfType<C2S_GetRewardByMail>().Select(static r => r.MailUUID)];

    private void Receive(params List<Mail> letters) => game.Receive(new S2C_GetMailList { InfoList = letters });

    /// <summary>
    /// Only the day is set, so it alone decides the order, and it serves as the UUID too.
    /// </summary>
    private static Mail Letter(int day, string body, int flag = 0, int gold = 0) => new()
    {
        UUID = $"{day}",
        CreateTimeDay = day,
        Head = $"Day {day}",
        Body = body,
        Flag = flag,
        Rewards = gold > 0 ? [new NReward(AttributeType.AT_Gold, gold)] : [],
    };
}
