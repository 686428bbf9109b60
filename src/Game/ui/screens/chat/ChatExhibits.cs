/*
 * Sets up sample states of the chat window for the gallery: the world tab, the private tab, and
 * the two pages that open over a message. Each exhibit runs Open, which fills the global message
 * lists, picks the tab and partner, opens the window and then performs an optional press.
 */
using ClientCore;
using Engine;
using static ClientCore.ChatTypes;

namespace Game;

/// <summary>What players say to each other.</summary>
public sealed class ChatExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Show("", Channel.C_World),
        Show(" private", Channel.C_Private),
        Show(" choice", Channel.C_World, static window => window.onClickItem(window.mChatArea.Object.GetInChildren<UGUI_chatMessageElement>().First())),
        Show(" invitation", Channel.C_World, static window =>
            window.onClickItem(window.mChatArea.Object.GetInChildren<UGUI_chatMessageElement>().First(static row => row.isPvPInvitation))),
    ];

    private static Exhibit Show(string name, Channel tab, Action<UGUI_ChatUI>? then = null) =>
        LiveWindow.Exhibit($"ChatUI{name}", () => LiveWindow.WithTables(() => Open(tab, then)));

    /// <summary>
    /// The player, the messages and the tab have to be set before the window opens, because it
    /// reads them while it builds its rows.
    /// </summary>
    private static void Open(Channel tab, Action<UGUI_ChatUI>? then)
    {
        // Index 1 matches the lines said by 1 below, which makes the window show them as the
        // player's own.
        Global.player = new Player { Index = 1, Level = 30, Name = "Wren", HeadIconID = 100024 };
        Global.chatWorldInfoList.AddRange(
        [
            Say(7, "AmberAnchor", "Has anyone seen my shield? It is round and says \"Vesmar\"."),
            Say(1, "Wren", "Look behind the mill."),
            Say(9, "Odo", "<b>Three stars</b> at last! It took me all evening, a borrowed helmet, two sweep tickets and a boar who would not run in a straight line."),
            new ChatInfo(0, 0, 0, -1, 0, (int)WorldType.WT_System, (int)Channel.C_World, "", "", "", "The ferry leaves at <color=#7fe86a>noon</color>."),
            Say(9, "Odo", "2|9:guild-1|Green Road"),
            Say(1, "Wren", "Coming!"),
        ]);
        // For a line the player has sent, the name is that of the recipient, so the last one reads
        // "You sent to AmberAnchor".
        Global.chatPrivateInfoList.AddRange(
        [
            Say(7, "AmberAnchor", "Are you coming to the tower tonight?") with { Channel = (int)Channel.C_Private },
            Say(7, "WWWWWWWWWWWWWWWW", "Is that a name?") with { Channel = (int)Channel.C_Private },
            Say(1, "AmberAnchor", "After supper.") with { Channel = (int)Channel.C_Private, Type = (int)PrivateType.PT_SelfToOther },
        ]);
        (UGUI_ChatUI.curSelChannel, UGUI_ChatUI.oppositePersonName) = (tab, "AmberAnchor");
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("ChatUI", (_, window) => then?.Invoke((UGUI_ChatUI)window));
    }

    /// <summary>
    /// The other values are derived from the index, so that speakers differ but each stays the same
    /// from line to line: 7 gives level 27, VIP level 1 and icon 100024, and 9 gives level 29, VIP
    /// level 0 and icon 100022.
    /// </summary>
    private static ChatInfo Say(int index, string name, string words) =>
        new(index, 20 + index, index % 3, 100021 + index % 4, 5000, 0, (int)Channel.C_World, $"player-{index}", name, "", words);
}
