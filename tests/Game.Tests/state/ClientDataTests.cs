/*
 * Signs a headless game in to a real test world and checks that the client's cards, bag, dungeons,
 * mails and handbook follow the server. Requests and replies travel asynchronously, so tests act
 * and then wait with game.Until, often for HeadlessGame.HasAllData, before asserting. Tell and Win
 * change the world's side, while Client and the ClientData objects act on the player's side. The
 * world starts before the game that connects to it and is disposed after it.
 */
using ClientCore;
using World;
using static ClientCore.Dungeon.Type;
using static ClientCore.Item.Type;

namespace Game.Tests;

/// <summary>What the game knows of its player, over real connections to the world.</summary>
public sealed class ClientDataTests : IDisposable
{
    private const int Ticket = 30010;
    private const int Shard = 1001024;
    private const int SwordShard = 10010010;

    private readonly WorldHost world = TestWorld.Begin();
    private readonly HeadlessGame game;

    public ClientDataTests()
    {
        game = new HeadlessGame(world);
        game.AddTestWindows("LoginUI", "ReconnectUI", "GetRewardPromptBoxUI");
    }

    private static Client Client => GameUpdate.Instance.Client!;

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void ThePlayersDataFollowsTheServerFromSignInToSignOut()
    {
        var (cards, bag, dungeons) = (ClientData.CardsData, ClientData.BagData, ClientData.DungeonData);
        Enter("Ann");
        Assert.Equal([100021, 100024, 100061], cards.Cards.Select(static c => c.ID));
        Assert.Equal(3, ClientData.handbookData.GetHandbook()!.Cards.Count(static c => c.Owned));
        Assert.Equal(12, dungeons.GetDungeons(T_Normal, 1)!.Count);
        Assert.Single(ClientData.MailData.GetAllMails());

        var (stacks, shards) = (bag.GetAllItems().Count, bag.GetHeroFragNumInBag(T_Fragment, Shard));
        Assert.Equal((4, 12), (stacks, shards));
        game.Until(() => bag.GetEquipFragmentCombineNumber(SwordShard) == 10);

        // Two grants of the same fragment, 5 and 4, must add up to 9 in the bag and then in the
        // handbook too.
        Tell($"grant 8,5,{Ticket},2;8,7,{Shard},5;8,7,{Shard},4");
        game.Until(() => bag.GetHeroFragNumInBag(T_Fragment, Shard) == shards + 9);
        game.Until(() => ClientData.handbookData.GetHandBookCardByID(100024)!.ItemNumOwned == shards + 9);

        // The record comes twice at once, while a window looks at a part of the bag and at the heroes.
        var (deliveries, loads) = (0, 0);
        cards.OnGetCards += _ => deliveries++;
        bag.OnBagDataChanged += () => loads++;
        Client.getPlayer();
        Client.getBag((int)T_Fragment);
        Client.getCards();
        Client.getPlayer();
        game.Until(() => loads > 0 && HeadlessGame.HasAllData);
        // Two overlapping player requests and a partial bag request end in one card delivery and
        // one bag event. The fragments joined a stack already held, so only the tickets add an
        // entry.
        Assert.Equal((1, 1, 3, stacks + 1), (deliveries, loads, cards.getCardNumber, bag.GetAllItems().Count));
        Assert.Equal(shards + 9, bag.GetItemInBag(T_Fragment, Shard)!.NumOwned);

        Tell("grant 9,100001");
        Client.getPlayer();
        game.Until(static () => ClientData.handbookData.GetHandBookCardByID(100001) is { Owned: true } && HeadlessGame.HasAllData);

        GameUpdate.Instance.DealLogout();
        (cards, bag, dungeons) = (ClientData.CardsData, ClientData.BagData, ClientData.DungeonData);
        Assert.Equal((0, 0, 0, null, null), (cards.getCardNumber, bag.GetAllItems().Count, ClientData.MailData.GetAllMails().Count,
            dungeons.GetAllDungeonGroups(), ClientData.handbookData.GetHandbook()));
        Assert.False(dungeons.hasAttackDungeons(T_Normal));

        Enter("Bob");
        Assert.Equal((3, stacks), (cards.getCardNumber, bag.GetAllItems().Count));
        // Ann was granted this hero, so finding it owned here would mean her data had leaked into
        // Bob's session.
        Assert.False(ClientData.handbookData.GetHandBookCardByID(100001)!.Owned);
    }

    [Fact]
    public void HeroesWhoAreKnownStayWhileAllOfThemLoadAnew()
    {
        Enter("Ann");
        var cards = ClientData.CardsData;
        cards.getCards(true);
        // Checked before any waiting: a forced load has begun, yet the three known heroes remain
        // readable in both collections.
        Assert.Equal((true, 3, 3), (cards.IsLoading(), cards.getCardNumber, cards.CardsByID.Count));
        game.Until(() => !cards.IsLoading());
        Assert.Equal((3, 3), (cards.getCardNumber, cards.CardsByID.Count));
    }

    [Fact]
    public void WhateverDoesMoreThanLookMayHaveChangedHeroes()
    {
        Enter("Ann");
        var cards = ClientData.CardsData;
        cards.getCards(true);
        game.Until(() => !cards.IsLoading());
        Client.getBag((int)T_Fragment);
        // A bag request only reads, so the unforced call finds the cards still current and starts
        // no load.
        cards.getCards(false);
        Assert.False(cards.IsLoading());

        // The answer to what is asked behind it knows what came of it.
        Tell("grant 8,7,1001001,200");
        Client.cardCombine(1001001);
        cards.getCards(false);
        // Combining may change the heroes, so the same unforced call now loads. The 200 fragments
        // buy a fourth hero, and once that is known another unforced call stays quiet.
        Assert.True(cards.IsLoading());
        game.Until(() => !cards.IsLoading());
        Assert.Equal(4, cards.getCardNumber);
        cards.getCards(false);
        Assert.False(cards.IsLoading());
    }

    [Fact]
    public void WhatALostConnectionTookIsAskedForAgain()
    {
        Enter("Ann");
        game.HasPromptAnswers = false;
        // Holds replies back so that the five requests below are still unanswered when the
        // connection drops. The delay is lifted before the drop, or the answers after the relogin
        // would be late as well.
        Tell("delay 60");
        Client.getPlayer();
        ClientData.CardsData.getCards(true);
        ClientData.BagData.UpdateAllItems();
        ClientData.DungeonData.UpdateAllInfo();
        ClientData.MailData.UpdateAllMails();
        game.Runtime.Advance(0.1);
        Tell("delay 0");
        Tell("drop");
        game.Until(Client.isOffline);
        Assert.False(HeadlessGame.HasAllData);

        // Nobody tells the game of these.
        var (gold, tickets) = (Global.player!.Gold, ClientData.BagData.GetStuffNumInBag(T_Material, Ticket));
        // Granted while the client is offline, so the new gold and tickets can only show up if the
        // client asks again after the relogin.
        Tell($"grant 0,70;8,5,{Ticket},2");

        Client.reconnect();
        game.Until(Client.isOk);
        Client.relogin(Global.sessionID, 1, "");
        game.Until(static () => HeadlessGame.HasAllData);
        Assert.Equal(3, ClientData.CardsData.getCardNumber);
        Assert.Equal((gold + 70, tickets + 2), (Global.player.Gold, ClientData.BagData.GetStuffNumInBag(T_Material, Ticket)));
    }

    [Fact]
    public void AVictoryBringsItsChapterAndTheNextOneAnew()
    {
        Enter("Ann");
        var dungeons = ClientData.DungeonData;
        Assert.False(dungeons.GetDungeonState(1001001));
        Assert.Equal((0, 36), (dungeons.GetStarReward(T_Normal, 1)!.mCurStar, dungeons.GetStarReward(T_Normal, 1)!.mMaxStar));
        Assert.Equal(3, dungeons.GetBoxRewards(T_Normal, 1)!.Count);

        Win(Enumerable.Range(1001001, 11));
        dungeons.FinishDungeon(1001011, true, 3);
        game.Until(static () => HeadlessGame.HasAllData);
        Assert.True(dungeons.GetDungeonState(1001011));
        // Win recorded eleven stages, 1001001 to 1001011, and each counts three stars: 11 × 3 = 33
        // of the 36 that twelve stages allow. One stage is missing, so the second chapter stays
        // shut.
        Assert.Equal(33, dungeons.GetStarReward(T_Normal, 1)!.mCurStar);
        Assert.False(dungeons.GetDungeons(T_Normal, 2)![0].CanChallenge);

        Win([1001012]);
        dungeons.FinishDungeon(1001012, true, 3);
        game.Until(static () => HeadlessGame.HasAllData);
        // The twelfth victory completes the first chapter and opens one stage of the next, so
        // finishing a stage must refresh both chapters.
        Assert.Equal((12, 1), (dungeons.GetAllDungeonGroups()![0].OpenNum, dungeons.GetAllDungeonGroups()![1].OpenNum));
        Assert.True(dungeons.GetDungeons(T_Normal, 2)![0].CanChallenge);
    }

    [Fact]
    public void WhatTheServerSaysOfItemsIsAskedForOnce()
    {
        Enter("Ann");
        var bag = ClientData.BagData;
        List<string> told = [];
        var requests = 0;
        bag.OnGetMineProducts += items => told.Add(items.Count > 0 ? "products" : "nothing");
        bag.OnGetMineProductsCombineInfoByDstItem += info => told.Add($"{info.Materials.Count} materials");
        bag.OnGetItemExchange += (_, id, _) => told.Add($"exchange {id}");
        // Subscribed after Enter, so requests made during sign-in are not counted.
        Client.OnAsked += _ => requests++;

        // Four calls bring three answers and three requests, so one combine question costs
        // nothing. The counter is not reset between rounds: still 3 after the second means that
        // the answers were repeated without asking the server.
        for (var i = 0; i < 2; i++)
        {
            told.Clear();
            bag.GetMineProducts();
            bag.GetMineProductsCombineInfoByDstItem(T_Halidom, 6001000);
            bag.GetMineProductsCombineInfoByDstItem(T_Material, SwordShard);
            bag.GetItemExchangeInfo(T_Fragment, Shard);
            game.Until(() => told.Count >= 3);
            Assert.Equal(["products", "3 materials", $"exchange {Shard}"], told);
            Assert.Equal(3, requests);
        }

        Tell("grant 8,4,6001001,1");
        game.Until(() => bag.GetItemInBag(T_Halidom, 6001001) is not null);
        bag.GetMineProducts();
        // A new kind of artifact in the bag makes the remembered products stale, so this call
        // sends a fourth request.
        Assert.Equal(4, requests);
    }

    private void Enter(string account)
    {
        game.Enter(account);
        game.Until(static () => HeadlessGame.HasAllData);
    }

    /// <summary>
    /// Runs a command on the world and fails the test at once if it is refused, so later waits do
    /// not hang on a grant that never happened.
    /// </summary>
    private void Tell(string command) => Assert.Equal("ok", game.Ask(w => w.Commands.Run(command)));

    /// <summary>
    /// Writes victories straight into Ann's state in the world. The client hears nothing of it
    /// until FinishDungeon makes it load again. Ask expects a result, hence the returned true.
    /// </summary>
    private void Win(IEnumerable<int> stages) => game.Ask(w =>
    {
        foreach (var stage in stages)
            w.ResidentOf("Ann").State.Stars[stage] = 7;
        return true;
    });
}
