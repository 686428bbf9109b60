/*
 * Takes in chat messages, keeps the latest of the world, the guild and private talk in a queue
 * each, and tells subscribers of each one it keeps. controlListener starts or ends the listening;
 * onChat then sorts a message by channel and type, and either shows it as a notice or hands it to
 * Keep. Keep stores the line, renews the newest one-line text and raises the event, in that order.
 * Queues, newest text and the needListen switch live in Memory, whose fields the listener uses as
 * its own.
 */
using ClientCore;
using Engine;
using static ClientCore.ChatTypes;

namespace Game;

/// <summary>Keeps the latest messages for whoever shows them outside the chat window, once <see cref="controlListener"/> was called.</summary>
public sealed partial class chatListener : IDisposable
{
    /// <summary>
    /// Holds for each queue by itself, so a busy world channel can't push out private messages.
    /// </summary>
    private const int Longest = 30;

    private readonly Scope scope = new();

    public delegate void PShowChatTip(int playerIndex, int level, int vipLevel, int type, int channel, string name, string message);

    /// <summary>Raised for each message that is kept.</summary>
    public static event PShowChatTip? OnReciveInfo
    {
        // Handlers are held by the one Instance, the same object whose Keep raises the event.
        add => Instance.received += value;
        remove => Instance.received -= value;
    }

    private event PShowChatTip? received;

    public static chatListener Instance => Visit.Single<chatListener>();

    /// <summary>Begins to listen, or ends it, as <see cref="needListen"/> says.</summary>
    public void controlListener()
    {
        // Ending the old scope first keeps a second call from listening twice. The same scope is
        // then filled again, so it has to stay usable after Dispose. needListen is read only at
        // this point: after changing it, call this again.
        scope.Dispose();
        if (needListen)
            Listen(scope);
    }

    public void Dispose() => scope.Dispose();

    [Hears]
    public void onChat(
        int playerIndex, int level, int vipLevel, int headIconID, int battlePoint, int type, int channel, string uuid, string name,
        string guildName, string message)
    {
        ChatMsg line = new(playerIndex, level, vipLevel, (Channel)channel, name, name, message, headIconID, guildName, battlePoint, uuid);
        switch ((Channel)channel)
        {
            // Central and message-box texts only go on screen; they reach neither a queue nor the
            // subscribers.
            case Channel.C_World when (WorldType)type == WorldType.WT_Center:
                Message.Instance.sendNotice(message);
                break;
            case Channel.C_World when (WorldType)type == WorldType.WT_MessageBox:
                GameUpdate.Instance.TellAtHome(() => Message.Instance.TellNews(message));
                break;
            case Channel.C_World:
                Keep(strList_w, line with { mWordType = (WorldType)type }, type);
                break;
            case Channel.C_Guild:
                Keep(strList_P, line, type);
                break;
            case Channel.C_Private:
                // Stands before the test of the type, so even the answer that a player is offline
                // can set the name. Once set, later messages leave it alone.
                if (privateChatObjName.Length == 0)
                    privateChatObjName = name;
                // With the name Bob, a received line gets the speaker "Bob said to me:", and a
                // sent one gets "To Bob: " with the name "I".
                if ((PrivateType)type == PrivateType.PT_OtherToSelf)
                    Keep(strList_private, line with { speaker = $"{name} said to me:" }, type);
                else if ((PrivateType)type == PrivateType.PT_SelfToOther)
                    Keep(strList_private, Own(line) with { mName = "I", speaker = $"To {name}: " }, type);
                else
                    Message.Instance.sendNotice("The player is offline.");
                break;
        }
    }

    /// <summary>Makes the newest line of a message.</summary>
    public void setNewestNeedShowString(int playerIndex, int level, int vipLevel, int type, int channel, string name, string message)
    {
        if ((Channel)channel != Channel.C_Horse)
            (mCurrentLastMes, mCurLastType) = (setNameColor(playerIndex, name, channel, message, type), (Channel)channel);
    }

    /// <summary>A message in one line, with whoever said it.</summary>
    public string setNameColor(int playerIndex, string name, int channel, string text, int type)
    {
        if ((Channel)channel == Channel.C_World && (WorldType)type == WorldType.WT_Normal)
        {
            // A normal world message may carry an invitation in its text. Only then do the
            // unpacked words replace it; otherwise the text stays as it came.
            GameUpdate.Instance.UnPackageWorkChannelNormalMsg(name, playerIndex, text, out var words, out var invitation);
            text = invitation is null ? text : words;
        }

        // The system cases must stand before the general one, which would take them too. A guild
        // message without a name gives "System: hi", one from Bob gives "Bob:hi".
        return (Channel)channel switch
        {
            Channel.C_Guild when name.Length == 0 => $"System: {text}",
            Channel.C_World when (WorldType)type == WorldType.WT_System => $"System: {text}",
            Channel.C_World or Channel.C_Guild => $"{name}:{text}",
            Channel.C_Private => $"{name}:{text}</color>",
            _ => "",
        };
    }

    /// <summary>
    /// Puts the player's own data in place of what came with the message. Before there is a player,
    /// the line stays unchanged.
    /// </summary>
    private static ChatMsg Own(ChatMsg line) => Global.player is not { } me ? line : line with
    {
        mPlayerIndex = me.Index,
        mLevel = me.Level,
        mVipLevel = me.VipLevel,
        mHeadIconID = me.HeadIconID,
        mGuildName = me.GuildName,
        mBattlePoint = me.BattlePoint,
        mFriendUUId = me.UUID,
    };

    private void Keep(Queue<ChatMsg> messages, ChatMsg line, int type)
    {
        messages.Enqueue(line);
        // One goes in and at most one goes out, so the 31st message drops the first.
        if (messages.Count > Longest)
            messages.Dequeue();
        // Comes before the event, so that a handler already finds the new line in mCurrentLastMes.
        setNewestNeedShowString(line.mPlayerIndex, line.mLevel, line.mVipLevel, type, (int)line.mChannel, line.mName, line.mMessage);
        received?.Invoke(line.mPlayerIndex, line.mLevel, line.mVipLevel, type, (int)line.mChannel, line.mName, line.mMessage);
    }

    /// <summary>A message that is kept.</summary>
    /// <param name="speaker">What stands before the words.</param>
    public sealed record ChatMsg(
        int mPlayerIndex, int mLevel, int mVipLevel, Channel mChannel, string mName, string speaker, string mMessage, int mHeadIconID,
        string mGuildName, int mBattlePoint, string mFriendUUId)
    {
        /// <summary>
        /// Set only for world messages; on guild and private lines it keeps its default and says
        /// nothing.
        /// </summary>
        public WorldType mWordType { get; init; }
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The codes of the faces, in the order of their pictures.</summary>
        public readonly string[] faceSymbols =
            ["(Cry)", "(Throw a kiss)", "(Grin)", "(Dizzy)", "(Laugh)", "(Swear)", "(Frown)", "(Cool)", "(Smile)", "(Evil Smile)"];

        public readonly Queue<ChatMsg> strList_w = [];

        /// <summary>What was said in the organization.</summary>
        public readonly Queue<ChatMsg> strList_P = [];
        public readonly Queue<ChatMsg> strList_private = [];

        /// <summary>The newest message in one line.</summary>
        public string mCurrentLastMes = "";
        public Channel mCurLastType = Channel.C_Unknown;
        public bool needListen = true;

        /// <summary>The first one who has spoken to the player alone.</summary>
        public string privateChatObjName = "";
    }
}
