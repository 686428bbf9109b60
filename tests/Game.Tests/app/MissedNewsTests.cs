/*
 * Compares two views of the same player: what the game knows after a lost and regained connection,
 * and what it knows after a fresh login. For each entry of news the game starts anew, the session
 * is dropped on the server, the change is made while the player is away, and the game reconnects.
 * Known then turns the client's data into text, once before and once after another fresh start,
 * and both texts must be equal. A difference means that reconnecting left something stale.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Whatever becomes of a player while the connection is lost, his game then knows what one knows that has just been started.</summary>
public sealed class MissedNewsTests : IDisposable
{
    private const string Account = "Ann";

    /// <summary>
    /// The entries build on each other, as all of them happen to one account: what is spent was
    /// granted by the first entry, and the organization that is left is the one joined just before.
    /// A new entry has to fit into this order.
    /// </summary>
    private static readonly Dictionary<string, Action<Resident>> news = new()
    {
        ["grows"] = static me =>
        {
            me.Grant(Reward.ParseList("0,77;1,5;8,5,30010,3;8,0,1001003,1;9,100062"));
            me.GainExperience(5_000_000);
            me.Feature<Vip>().Credit(1000);
            me.Feature<Letters>().Deliver("News", "While you were away.", [.. Reward.ParseList("0,5")]);
            me.State.HeadIcons.Add(100021);
        },
        ["spends, and a new day begins"] = static me =>
        {
            // The same gold, gems and items that "grows" handed out are taken back, and the
            // assertion makes sure that the price was really paid.
            Assert.True(me.Spend([.. Reward.ParseList("0,77;1,5;8,5,30010,3").Append(new NReward(AttributeType.AT_Vitality, 5))]));
            me.World.Commands.Run("next-day");
        },
        ["is accepted by an organization"] = static me =>
            GuildLife.LetIn(me.World, me.World.Guilds.Find(me.World.Guilds.All.First(guild => !me.World.Guilds.IsFull(guild)).UUID)!, me.Seen.Player.UUID),
        ["is sent away from one"] = static me => me.World.Guilds.Leave(me.World.Guilds.Of(me.Seen.Player.UUID)!, me.Seen.Player.UUID),
    };

    private readonly WorldHost world = TestWorld.Begin();
    private readonly HeadlessGame game;

    public MissedNewsTests() => game = new HeadlessGame(world);

    /// <summary>All that the game keeps of the player.</summary>
    private static string Known
    {
        // Cards, items and chapters are written with the same Sync that the protocol uses, so each
        // field it carries is compared. Cards and items are sorted by index first, because their
        // order in memory may differ between the two ways of getting them.
        get
        {
            Wire w = new();
            Global.player!.Sync(w);
            ClientData.CardsData.Cards.OrderBy(static card => card.Index).ToList().ForEach(card => card.Sync(w));
            ClientData.BagData.GetAllItems().OrderBy(static item => item.Index).ToList().ForEach(item => item.Sync(w));
            ClientData.handbookData.GetHandbook()!.Sync(w);
            foreach (var chapter in ClientData.DungeonData.GetAllDungeonGroups()!)
            {
                chapter.Sync(w);
                ClientData.DungeonData.GetDungeons(chapter.ID)?.ForEach(stage => stage.Sync(w));
            }

            return $"""
                {Convert.ToHexString(w.Written)}
                {string.Join(' ', ClientData.MailData.GetAllMails().Select(static mail => mail.UUID))}
                {string.Join(' ', Global.features)} {string.Join(' ', Global.playerExtraHeadIconInfo!.ExtraHeadIcons)}
                {Global.mWCDType} {Global.isSignedToday} {Global.mIsCanClaimDonationReward} {Global.player.GuildName} {Global.player.Level}
                """;
        }
    }

    public void Dispose()
    {
        // The game is a client of the world, so it is closed first.
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void NothingIsMissedWhileTheConnectionIsLost()
    {
        game.Enter(Account);
        game.Order("state full");
        foreach (var (what, happens) in news)
        {
            // Each case begins from a fresh login, so nothing that an earlier case left in the
            // client can hide or cause a difference.
            StartAnew();
            game.Ask(w =>
            {
                var me = w.ResidentOf(Account);
                // Dropping the session and changing the player happen in the same request to the
                // world, with the drop first, so the change falls into the time without a
                // connection.
                me.Session!.Drop();
                happens(me);
                return true;
            });
            // The loss has to be noticed first. Waiting for a good connection straight away could
            // succeed on the old one, before the client knows that it is gone.
            game.Until(() => GameUpdate.Instance.Client!.isOffline());
            game.Until(() => GameUpdate.Instance.Client!.isOk() && UIManager.Instance.getUI("ReconnectUI") is null && HeadlessGame.HasAllData);
            game.Runtime.Advance(1);
            // This has to be taken before the new start, which replaces everything it reads.
            var known = Known;
            StartAnew();
            // The name of the case stands in both texts, so that a failure tells which news was
            // missed.
            Assert.Equal($"{what}: {Known}", $"{what}: {known}");
        }
    }

    private void StartAnew()
    {
        GameUpdate.Instance.DealLogout();
        game.Runtime.Advance(1);
        game.EnterCity(Account);
        Global.GuideStep = -1;
        game.Until(static () => HeadlessGame.HasAllData);
        game.Runtime.Advance(1);
    }
}
