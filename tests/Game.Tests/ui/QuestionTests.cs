/*
 * Puts questions from the server, from a window or from a lost connection before the player, then
 * changes what lies beneath them. Begin starts a fresh signed-in session in the city, Ask raises a
 * question above an open BagUI, GoTo changes the map, and Settle lets time pass and answers
 * requests for a team. IsAsked then reads the screen to see whether the question still stands. The
 * flags isTold, isTeamWanted and isThere are set by callbacks and cleared by Begin, so Begin has
 * to come first.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>Whatever lies below a question may go. The question waits for the player then, or whoever asked learns that no answer comes.</summary>
public sealed class QuestionTests : IDisposable
{
    /// <summary>
    /// Any map number will do that is not the city's, since the test adds its own mode for battles.
    /// </summary>
    private const int Elsewhere = 2;

    private SessionStage game = null!;
    /// <summary>
    /// Set when the sale, the one question here with an Unanswered callback, learns that no answer
    /// will come.
    /// </summary>
    private bool isTold;
    private bool isTeamWanted;

    /// <summary>The map of the battle has loaded.</summary>
    private bool isThere;

    public void Dispose() => game.Dispose();

    /// <param name="store">What has become of it when the store opens above everything.</param>
    /// <param name="away">The same when the player is led to a battle.</param>
    /// <param name="home">The same when it came in a battle with others, which is over.</param>
    /// <param name="closed">The same when the window closes that lay in front.</param>
    [Theory]
    [InlineData("kick", "waits", "waits", "waits", "waits")]
    [InlineData("organization", "waits", "waits at home", "waits", "waits")]
    [InlineData("team", "waits", "waits at home", "waits", "waits")]
    [InlineData("sale", "waits", "told", "told", "told")]
    [InlineData("connection", "waits", "waits", "waits", "waits")]
    public void AQuestionWaitsOrWhoeverAskedIsTold(string question, string store, string away, string home, string closed)
    {
        // The way's name stands on both sides so that a failure shows which of the four went
        // wrong.
        Assert.Equal($"store: {store}", "store: " + After(static () => UIManager.Instance.OpenUIAsync("VIPUI")));
        Assert.Equal($"away: {away}", "away: " + After(() => GoTo(MapType.MT_PVP)));
        Assert.Equal($"home: {home}", "home: " + After(() =>
        {
            BattleManager.Instance.onBattleEnd();
            game.Until(static () => Global.isInCityMap);
        }, isInBattle: true));
        Assert.Equal($"closed: {closed}", "closed: " + After(static () => UIManager.Instance.CloseUI("BagUI")));

        // Every way gets its own session. The order of the checks matters: a question still on the
        // screen "waits", and one whose asker heard of its end is "told". Only if neither holds is
        // the player led home, where the question may come up again ("waits at home") or not
        // ("lost").
        string After(Action way, bool isInBattle = false)
        {
            Begin();
            // For the way home the question has to arrive during the battle, so the player is led
            // there before it is asked.
            if (isInBattle)
                GoTo(MapType.MT_PVP);
            Ask(question);
            way();
            Settle();
            if (IsAsked(question))
                return "waits";
            if (isTold)
                return "told";
            GoTo(MapType.MT_City);
            Settle();
            return IsAsked(question) ? "waits at home" : "lost";
        }
    }

    [Theory]
    [InlineData("organization")]
    [InlineData("team")]
    public void AnInvitationThatComesOnTheWayToABattleWaitsAtHome(string question)
    {
        Begin();

        // No map is ready before the tables are.
        Global.settingsLoaded = false;
        // The load begins but can't finish while the tables are missing, so the invitation falls
        // into the middle of it.
        SceneManager.Instance.StartLoadMap(Elsewhere, MapType.MT_PVP);
        Ask(question);
        Settle();
        Assert.False(isThere);
        Global.settingsLoaded = true;
        GoTo(MapType.MT_PVP);
        Settle();
        // In the battle the invitation stays hidden. It must be kept all the same, because it has
        // to appear in the city.
        Assert.False(IsAsked(question));
        GoTo(MapType.MT_City);
        Settle();
        Assert.True(IsAsked(question));
    }

    /// <summary>Whoever was writing, closing a window or about to press in the same place had joined an organization or given up his battle by that.</summary>
    [Theory]
    [InlineData("organization", "cancelBtn")]
    [InlineData("team", "cancelBtn")]
    [InlineData("battle", "cancelBtn")]
    [InlineData("kick", "okBtn")]
    public void WhatComesUnexpectedlyIsAnsweredByItsButtonsOnlyAndOnceItCanHaveBeenSeen(string question, string button)
    {
        Begin();
        Ask(question);
        game.Until(() => IsAsked(question));
        // Four things that must not answer: a press on the button just after it has appeared,
        // Enter, Escape and a click beside the box. Time passes with the keys, and after that the
        // same button counts.
        UIManager.Instance.getUI("MessageBoxUI")!.Object.Find(button)!.Get<Button>()!.Press();
        Press(Key.Enter);
        Press(Key.Escape);
        game.Click(-600, 0);
        Settle();
        Assert.True(IsAsked(question));
        game.Click(button);
        Settle();
        Assert.False(IsAsked(question));
    }

    private void Press(Key key)
    {
        game.Runtime.Single<Input>().Press(key);
        // The game has to take a step while the key is down, or it would see nothing of the press.
        game.Runtime.Advance();
        game.Runtime.Single<Input>().Release(key);
        game.Runtime.Advance(0.5);
    }

    private void Begin()
    {
        // One test may begin several times, so the session before is disposed of first. There is
        // none the first time.
        game?.Dispose();
        game = new SessionStage();
        isTold = isTeamWanted = isThere = false;
        Global.settingsLoaded = true;
        SceneManager.Instance.AddMode(MapType.MT_PVP, new MapMode(() => isThere = true));
        game.Add("BagUI", "window BagUI\n  TestWindow\n  button sell size=200,50");
        game.SignIn();
        game.Receive(new S2C_GetPlayer { Player = new Player { Index = 7, UUID = "me-1", Level = 30 } });
        // Once noted, the wish for a team stays until Settle answers it, whatever other requests
        // follow.
        game.Client.OnAsked += request => isTeamWanted |= request is C2S_FG_GetTeam;
        GoTo(MapType.MT_City);
    }

    private void Settle()
    {
        game.Runtime.Advance(0.5);
        // The team is sent only if the game asked for it, as the server would do, and the flag is
        // cleared so that one wish gets one answer.
        if (isTeamWanted)
            game.Receive(new S2C_FG_GetTeam { Team = new FightGame.TeamInfo { TeamIndex = 3 } });
        isTeamWanted = false;
    }

    private void GoTo(MapType map)
    {
        SceneManager.Instance.StartLoadMap(map == MapType.MT_City ? SceneManager.City : Elsewhere, map);
        // The city is known by the game's own flag, a battle by the mode that Begin added. Only
        // Begin clears isThere, so this counts on one trip to a battle per session.
        game.Until(() => map == MapType.MT_City ? Global.isInCityMap : isThere);
    }

    private void Ask(string question)
    {
        // The bag is open beneath every question, which gives the "closed" way a window to close.
        var bag = game.Open<TestWindow>("BagUI");
        switch (question)
        {
            case "kick":
                game.Receive(new S2C_Kick { Reason = KickReason.KR_KickByOtherUser });
                break;
            case "organization":
                game.Receive(new S2C_NotifyHasGuildInvitation { FriendName = "Ben", GuildName = "Dawn", GuildUUID = "g1" });
                break;
            case "team":
                game.Receive(new S2C_Chat { Channel = (int)ChatTypes.Channel.C_Private, PlayerIndex = 42, Name = "Ann", Message = "1|42:101|3" });
                break;
            case "battle":
                game.Receive(new S2C_FG_GetCurTeam { Team = new FightGame.TeamInfo { TeamIndex = 3, Hostname = "here" } });
                break;
            case "sale":
                // The box is sent from a click inside the bag, so the question comes from that
                // window. Its asker is told when the bag closes, while those from the server wait
                // on.
                bag.Object.Child("sell")!.Get<Button>()!.Clicked += () => Message.Instance.sendMessageBox(new sMessageBoxInfo
                {
                    szContent = "Sell it?", callback = static (_, _) => { }, Unanswered = () => isTold = true,
                });
                game.Click("sell");
                break;
            case "connection":
                game.HasPromptAnswers = false;
                game.Cut();
                game.Until(() => game.Root.Reconnecting);
                break;
        }

        Settle();
    }

    /// <summary>
    /// A lost connection has no words to look for, so it counts as asked while the game is
    /// reconnecting and its window exists.
    /// </summary>
    private bool IsAsked(string question) => question switch
    {
        "kick" => Reads("Your account is logged in on another device."),
        "organization" => Reads("Your friend Ben invites you"),
        "team" => Reads("Ann invites you to join the Tower Battle."),
        "battle" => Reads("Press Accept to re-enter the battle."),
        "sale" => Reads("Sell it?"),
        _ => game.Root.Reconnecting && UIManager.Instance.getUI("ReconnectUI") is not null,
    };

    /// <summary>
    /// Joining the texts with spaces finds a sentence even if it is spread over neighbouring texts.
    /// </summary>
    private bool Reads(string words) => string.Join(' ', game.Texts).Contains(words, StringComparison.Ordinal);
}
