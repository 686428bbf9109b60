/*
 * Shows the chat on four tabs and sends what the player writes. Select is the centre: it switches
 * the tab, restores the draft for its addressee and rebuilds the rows from the global list of that
 * channel. New messages arrive in onChat, which adds a row if the shown tab covers them or else,
 * for private ones, lights the hint. Rows are made by Add and placed by Arrange, which has to
 * follow whenever rows were added. The tab, the partner and the drafts live in Memory and are kept
 * when the window closes.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.ChatTypes;

namespace Game;

/// <summary>What players say to each other: to all, to their organization, or to one of them.</summary>
public sealed partial class UGUI_ChatUI : UGUI_UIBase
{
    /// <summary>
    /// Limits the rows on screen, not the messages kept in the global lists.
    /// </summary>
    private const int MostRows = 20;
    private const string BadSigns = "Sending failed: it contains illegal characters.";

    /// <summary>What the tabs show, from left to right.</summary>
    private static readonly Channel[] channels = [Channel.C_World, Channel.C_Guild, Channel.C_Private, Channel.C_Feedback];

    /// <summary>
    /// In the same order as channels, since Select uses the position there as the index here.
    /// </summary>
    public Toggle[] mTipsToggle = null!;
    public SceneObject privateHint = null!;
    public SceneObject mNothing = null!;
    public ScrollView mScroll = null!;
    public Rect mChatArea = null!;
    public UGUI_chatMessageElement mElement = null!;
    public UGUI_chatMessageElement mOwnElement = null!;
    public UGUI_chatMessageElement mSystemElement = null!;
    public InputField mInputField = null!;
    public Button mSend = null!;

    /// <summary>The rows that are shown, the oldest first.</summary>
    private readonly List<UGUI_chatMessageElement> mGameObjList = [];

    /// <summary>What the shown tab is about.</summary>
    private Channel selChannel = Channel.C_Unknown;

    /// <summary>
    /// The key of a draft. Private drafts are kept for each partner, as in (C_Private, "Odo"),
    /// while the other tabs have one each under an empty name.
    /// </summary>
    private (Channel, string) Addressee => (selChannel, selChannel == Channel.C_Private ? oppositePersonName : "");

    /// <summary>Opens the chat with somebody.</summary>
    public static void TalkTo(string name)
    {
        (curSelChannel, oppositePersonName) = (Channel.C_Private, name);
        // Tab and partner are set first, because the window reads them in Select as it opens.
        UIManager.Instance.OpenUIAsync("ChatUI");
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        privateHint.SetActive(UGUI_MainUI.isChatHintEnable);
        mSelectObject.SetActive(false);
        mInvationObject.SetActive(false);
        Select(curSelChannel);
    }

    /// <summary>Whoever asks for somebody else meanwhile must not go on writing to the one before.</summary>
    public override void ActiveWhenOpen() => Select(curSelChannel);

    public override void CloseWindow()
    {
        base.CloseWindow();
        Clear();
        // Without a tab, onType stores nothing and onChat counts a private message as unseen, so
        // it lights the hint.
        selChannel = Channel.C_Unknown;
    }

    public void onClickClose() => CloseSelf();

    public void onSelectWorld(bool isOn) => Select(isOn, Channel.C_World);

    public void onSelectGuild(bool isOn) => Select(isOn, Channel.C_Guild);

    public void onSelectPrivate(bool isOn) => Select(isOn, Channel.C_Private);

    public void onSelectSystem(bool isOn) => Select(isOn, Channel.C_Feedback);

    public void onType(string text)
    {
        if (selChannel != Channel.C_Unknown)
            drafts[Addressee] = text;
    }

    public void onSubmit(string text)
    {
        onClickSend();
        mInputField.Focus();
    }

    public void onClickSend()
    {
        var text = mInputField.Text;
        if (selChannel == Channel.C_Feedback || text.Trim().Length == 0)
            return;
        mInputField.Text = "";
        // A private message names its recipient in front: "hello" to Odo becomes "/Odo/hello".
        var message = selChannel == Channel.C_Private ? $"/{oppositePersonName}/{text}" : text;
        // The first reason that applies is the one shown. The bar is refused because it separates
        // the parts of packed messages such as invitations, and the check covers the partner's
        // name too.
        var refusal = selChannel == Channel.C_Guild && Global.player?.GuildName is not { Length: > 0 } ? "You have to join an organization first."
            : message.Contains('|') ? BadSigns
            : selChannel == Channel.C_Private && oppositePersonName.Length == 0 ? "You have not selected any player to chat with."
            : null;
        if (refusal is null)
            Client?.chat((int)selChannel, message);
        else
            Message.Instance.sendNotice(refusal);
    }

    private void Select(bool isOn, Channel channel)
    {
        // A toggle also reports being switched off, and choosing the shown tab again would only
        // rebuild the same rows.
        if (isOn && channel != selChannel)
            Select(channel);
    }

    private void Select(Channel channel)
    {
        // Anything that isn't a tab becomes the world channel, so the index on the next line is
        // never -1.
        selChannel = channels.Contains(channel) ? channel : Channel.C_World;
        mTipsToggle[Array.IndexOf(channels, selChannel)].SetSilently(true);
        // This may choose a partner, who is part of Addressee, so it has to come before the draft
        // is looked up.
        ShowPartner();
        mInputField.Text = drafts.GetValueOrDefault(Addressee, "");
        mInputField.IsInteractable = mSend.IsInteractable = selChannel != Channel.C_Feedback;
        if (selChannel == Channel.C_Private)
        {
            // Opening the private tab counts as having seen the messages.
            SetHint(false);
            if (oppositePersonName.Length > 0)
                mInputField.Focus();
        }

        Clear();
        foreach (var info in selChannel switch
        {
            Channel.C_Guild => Global.chatGuildInfoList,
            Channel.C_Private => Global.chatPrivateInfoList,
            Channel.C_Feedback => Global.chatSystemInfoList,
            _ => Global.chatWorldInfoList,
        })
            Add(info);
        Arrange();
    }

    [Hears]
    private void onChat(
        int playerIndex, int level, int vipLevel, int headIconID, int battlePoint, int type, int channel, string uuid, string name,
        string guildName, string message)
    {
        // That is no line of the talk, and the root has told it.
        if ((Channel)channel == Channel.C_Private && (PrivateType)type == PrivateType.PT_OtherOffline)
            return;
        // A system message to the world shows on both the world and the feedback tab, a normal one
        // only on the world tab. Guild and private messages need their own tab.
        var isShown = (Channel)channel switch
        {
            Channel.C_World => (WorldType)type is WorldType.WT_Normal or WorldType.WT_System && (selChannel == Channel.C_World
                || selChannel == Channel.C_Feedback && (WorldType)type == WorldType.WT_System),
            Channel.C_Guild or Channel.C_Private => (Channel)channel == selChannel,
            _ => false,
        };
        // Each private message sets the hint anew: off if the player sees it now, on if another
        // tab is open.
        if ((Channel)channel == Channel.C_Private)
            SetHint(!isShown);
        if (!isShown)
            return;
        ShowPartner();
        Add(new ChatInfo(playerIndex, level, vipLevel, headIconID, battlePoint, type, channel, uuid, name, guildName, message));
        Arrange();
    }

    /// <summary>Whoever has chosen nobody answers the one who has spoken last.</summary>
    private void ShowPartner()
    {
        if (selChannel == Channel.C_Private && oppositePersonName.Length == 0)
            oppositePersonName = Global.chatPrivateInfoList.FindLast(static info => (PrivateType)info.Type == PrivateType.PT_OtherToSelf)?.Name ?? "";
        mInputField.Placeholder = selChannel != Channel.C_Private ? "" : oppositePersonName.Length > 0 ? $"send to {oppositePersonName}" : "unknown target";
    }

    private void SetHint(bool isOn)
    {
        // The flag is kept for the next time this window opens, while the two marks show it now,
        // here and in the main window if there is one.
        UGUI_MainUI.isChatHintEnable = isOn;
        privateHint.SetActive(isOn);
        UIManager.Instance.getUI<UGUI_MainUI>("MainUI")?.mChatHint.SetActive(isOn);
    }

    private void Clear()
    {
        foreach (var row in mGameObjList)
            row.Object.Destroy();
        // Destroyed rows must leave the list, or Arrange would still try to place them.
        mGameObjList.Clear();
    }

    private void Add(ChatInfo info)
    {
        if (info.Message.Length == 0)
            return;
        var isPrivate = (Channel)info.Channel == Channel.C_Private;
        // A private message's type belongs to another enumeration, where the same number can mean
        // something else, so it counts as news only if it also has no sender.
        var isNews = (WorldType)info.Type == WorldType.WT_System && (!isPrivate || info.Name.Length == 0);
        // Private lines tell their direction by type, because their name is the partner's either
        // way; elsewhere the speaker's index decides.
        var isOwn = !isNews && (isPrivate ? (PrivateType)info.Type == PrivateType.PT_SelfToOther : info.PlayerIndex == Global.player?.Index);
        var name = !isPrivate ? info.Name : isOwn ? $"You sent to {info.Name}" : $"{info.Name} sent to you";
        var invitation = InvitationIn(info, out var text);

        var template = isNews ? mSystemElement : isOwn ? mOwnElement : mElement;
        var row = UIManager.Instance.AddChildElementByTemplete(template.Object, "row").Get<UGUI_chatMessageElement>()!;
        row.Attach(info, name, invitation is null ? info.Message : text, invitation is not null, isOwn);
        mGameObjList.Add(row);
        if (mGameObjList.Count <= MostRows)
            return;
        // The 21st row pushes out the oldest, so rebuilding from a long list leaves its last 20
        // messages.
        mGameObjList[0].Object.Destroy();
        mGameObjList.RemoveAt(0);
    }

    /// <summary>Puts one row below the other, with the newest in view.</summary>
    private void Arrange()
    {
        // Each row starts where the ones before it end: heights of 40 and 60 put the rows at 0 and
        // -40 and give 100 in all.
        var height = 0f;
        foreach (var row in mGameObjList)
        {
            row.Get<Rect>()!.Position = new Vector2(0, -height);
            height += row.Height;
        }

        mNothing.SetActive(mGameObjList.Count == 0);
        // Never lower than the view, so a few rows still fill it.
        mChatArea.Height = MathF.Max(height, mScroll.Get<Rect>()!.Height);
        mScroll.NormalizedPosition = Vector2.Zero;
    }

    /// <summary>
    /// These are used by their bare names, even from the static TalkTo, so they can be set before a
    /// window exists.
    /// </summary>
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>What the player has begun to write, and to whom.</summary>
        public Dictionary<(Channel, string), string> drafts = [];

        /// <summary>With whom the player talks on the private tab.</summary>
        public string oppositePersonName = "";

        /// <summary>The tab that the window opens with.</summary>
        public Channel curSelChannel = Channel.C_World;
    }
}
