/*
 * Checks the chat window and the store of messages behind it, with the test in the part of the
 * server. Hear feeds one message from a player named Ben, and Rows reads what the current tab then
 * shows. Text goes the other way through the input field, and the tests check the request that
 * leaves or the reason for a refusal. The partner and the selected channel are static, so they
 * outlive a window and are set where a test depends on them.
 */
using ClientCore;
using static ClientCore.ChatTypes;

namespace Game.Tests;

/// <summary>The chat window, where the test is the game server.</summary>
public sealed class ChatWindowTests : IDisposable
{
    /// <summary>
    /// The tags must come out as plain characters, so one player cannot format the text that others
    /// see.
    /// </summary>
    private const string Words = "hello <b>there</b>";

    private readonly SessionStage game = new();

    public ChatWindowTests()
    {
        game.SignIn();
        Global.player = new Player { Index = 1, Name = "Ann", Level = 20 };
        game.Open<UGUI_ChatUI>("ChatUI");
    }

    /// <summary>
    /// Looked up at each use, so it also finds the new window after the chat was closed and opened
    /// again.
    /// </summary>
    private static UGUI_ChatUI Window => UIManager.Instance.getUI<UGUI_ChatUI>("ChatUI")!;

    private static UGUI_chatMessageElement[] Rows => [.. Window.mChatArea.Object.GetInChildren<UGUI_chatMessageElement>()];

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryTabShowsItsOwnAndWhatWasWrittenIsShownAsWritten()
    {
        Hear(Channel.C_World, Words);
        Hear(Channel.C_Guild, "for members");
        Hear(Channel.C_Private, "psst");
        Assert.Equal([Words], Rows.Select(static row => row.mContent.Text));
        Assert.Contains(Words, game.Texts);
        // The private message came while the world tab was open, so its hint is lit until that tab
        // is chosen.
        Assert.True(Window.privateHint.IsActive);
        game.Click("private");
        Assert.Equal(["psst"], Rows.Select(static row => row.mContent.Text));
        Assert.False(Window.privateHint.IsActive);
        game.Click("guild");
        Assert.Equal(["for members"], Rows.Select(static row => row.mContent.Text));
    }

    [Theory]
    [InlineData("private")]
    [InlineData("guild")]
    public void ThatSomebodyIsAwayIsToldOnceWhenItIsHeard(string tab)
    {
        game.Click(tab);
        // This type is a notice about the partner: it is told once, adds no row and lights no
        // hint, whichever tab is open.
        Hear(Channel.C_Private, "psst", (int)PrivateType.PT_OtherOffline);
        Assert.Single(game.Texts, "Player offline");
        Assert.Equal((0, false), (Rows.Length, Window.privateHint.IsActive));
        // The notice must be gone before the tabs are changed, or a leftover could not be told
        // from a repetition.
        game.Until(() => !game.Texts.Contains("Player offline"));
        game.Click("world");
        game.Click("private");
        Assert.DoesNotContain("Player offline", game.Texts);
        Assert.Empty(Rows);
    }

    [Fact]
    public void TheTwentyNewestAreShownOneBelowTheOther()
    {
        for (var i = 1; i <= 25; i++)
            Hear(Channel.C_World, i % 3 == 0 ? new string('x', 20 * i) : $"{i}");
        Assert.Equal((20, "25"), (Rows.Length, Rows[^1].mContent.Text));
        // Positions fall down the list: each row must begin at least the height of the row before
        // it further down. The 0.1 allows for rounding.
        for (var i = 1; i < Rows.Length; i++)
            Assert.True(Rows[i].Get<Engine.Rect>()!.Position.Y <= Rows[i - 1].Get<Engine.Rect>()!.Position.Y - Rows[i - 1].Height + 0.1f);
    }

    /// <summary>
    /// A bar is refused both in the words and in the partner's name. Null as the refusal marks the
    /// case that is sent.
    /// </summary>
    [Theory]
    [InlineData("world", "", "a|b", "Sending failed: it contains illegal characters.")]
    [InlineData("guild", "", "hello", "You have to join an organization first.")]
    [InlineData("private", "", "hello", "You have not selected any player to chat with.")]
    [InlineData("private", "Be|n", "hello", "Sending failed: it contains illegal characters.")]
    [InlineData("private", "Ben", "hello", null)]
    public void WhatCannotBeSaidIsRefusedWithAReason(string tab, string partner, string words, string? refusal)
    {
        UGUI_ChatUI.oppositePersonName = partner;
        game.Click(tab);
        Window.mInputField.Text = words;
        game.Click("send");
        game.Runtime.Advance(0.2);
        // The field is emptied in either case, whether the words were sent or refused.
        Assert.Equal("", Window.mInputField.Text);
        if (refusal is not null)
            Assert.Contains(refusal, game.Texts);
        else
            game.UntilAsked<C2S_Chat>(request => request is { Channel: Channel.C_Private, Message: "/Ben/hello" });
    }

    [Fact]
    public void SomebodyElseIsAddressedWhileTheWindowIsOpen()
    {
        // The second partner is chosen while the window is still open from the first, so the
        // placeholder and the address have to change with him.
        foreach (var partner in new[] { "Ben", "Cleo" })
        {
            UGUI_ChatUI.TalkTo(partner);
            Assert.Equal((true, $"send to {partner}"), (Window.mInputField.IsFocused, Window.mInputField.Placeholder));
            Window.mInputField.Text = "hello";
            Window.onClickSend();
            game.UntilAsked<C2S_Chat>(request => request.Channel == Channel.C_Private && request.Message == $"/{partner}/hello");
        }
    }

    [Fact]
    public void WhoeverIsAskedSomethingWhileHeWritesWritesOn()
    {
        Window.mInputField.Focus();
        Type("hel");
        // A box that comes up unasked must not take the keyboard away, so "lo" still lands behind
        // "hel".
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = "Will you come?", IsUnexpected = true });
        game.Runtime.Advance(0.5);
        Type("lo");
        game.Click("cancelBtn");
        game.Runtime.Advance(0.5);
        Type(" Ben");
        // The unsent words belong to the world tab, so the guild tab starts empty.
        game.Click("guild");
        Assert.Equal("", Window.mInputField.Text);
        UIManager.Instance.CloseUI("ChatUI");
        // The selected channel is static and still the guild here. It is set back before opening,
        // so that the words kept for the world come up again.
        UGUI_ChatUI.curSelChannel = Channel.C_World;
        game.Open<UGUI_ChatUI>("ChatUI");
        Assert.Equal("hello Ben", Window.mInputField.Text);

        void Type(string text)
        {
            game.Runtime.Single<Engine.Input>().Type(text);
            game.Runtime.Advance();
        }
    }

    [Fact]
    public void AnInvitationLeadsIntoTheOrganization()
    {
        // The number before the colon has to fit the ID that follows: "guild-1" has 7 characters,
        // but "somebody" has 8 and not 4. The misfit is no invitation and stays an ordinary
        // message.
        Hear(Channel.C_World, "2|4:somebody|else");
        Assert.False(Rows[0].isPvPInvitation);
        Hear(Channel.C_World, "2|7:guild-1|Green Road");
        Assert.Equal("Green Road invites you to join the organization", Rows[1].mContent.Text);
        Window.onClickItem(Rows[1]);
        Assert.Equal((false, true), (Window.mSelectObject.IsActive, Window.mInvationObject.IsActive));
        Window.onClickJoinGuild();
        game.UntilAsked<C2S_JoinGuildFromInvitation>(static request => request.GuildUUID == "guild-1");
    }

    [Fact]
    public void TheStoreKeepsTheLatestOfEachKind()
    {
        List<string> told = [];
        chatListener.OnReciveInfo += (_, _, _, _, _, name, message) => told.Add($"{name}:{message}");
        chatListener.Instance.controlListener();
        for (var i = 1; i <= 31; i++)
            Hear(Channel.C_World, $"{i}");
        // Of 31 messages 30 are kept, so the first is dropped and Peek gives "2" as the oldest.
        Assert.Equal((30, "2", "Ben:31"), (chatListener.strList_w.Count, chatListener.strList_w.Peek().mMessage, chatListener.mCurrentLastMes));
        Hear(Channel.C_Private, "psst", (int)PrivateType.PT_SelfToOther);
        // A private message of one's own is told as "I", with the partner in the speaker. The last
        // message of the store carries a closing colour tag that the listeners do not get.
        Assert.Equal(("I", "To Ben: ", "I:psst</color>"), (chatListener.strList_private.Peek().mName, chatListener.strList_private.Peek().speaker, chatListener.mCurrentLastMes));
        Hear(Channel.C_Activity, "nothing");
        // The activity message reaches no listener: 31 from the world and one private make 32.
        Assert.Equal(("I:psst", 32), (told[^1], told.Count));
    }

    private void Hear(Channel channel, string words, int type = 0) => game.Receive(new S2C_Chat
    {
        PlayerIndex = 7,
        Name = "Ben",
        Level = 12,
        HeadIconID = 100021,
        Channel = (int)channel,
        Type = type,
        Message = words,
    });
}
