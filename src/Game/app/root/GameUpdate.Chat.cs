/*
 * Sorts each incoming chat message by channel and type, and either keeps it in one of the global
 * lists through Keep or shows it at once. How it is shown depends on whether the player is away
 * from the home map. A pair that no case names is dropped silently.
 */
using ClientCore;
using static ClientCore.ChatTypes;

namespace Game;

public sealed partial class GameUpdate
{
    private const int LongestChat = 20;

    [Hears]
    private void onChat(
        int playerIndex, int level, int vipLevel, int headIconID, int battlePoint, int type, int channel, string uuid, string name,
        string guildName, string message)
    {
        var info = new ChatInfo(playerIndex, level, vipLevel, headIconID, battlePoint, type, channel, uuid, name, guildName, message);
        switch ((Channel)info.Channel, (WorldType)info.Type)
        {
            case (Channel.C_World, WorldType.WT_Normal):
                Keep(Global.chatWorldInfoList, info);
                break;
            case (Channel.C_World, WorldType.WT_System):
                // A system message goes into two lists, and takes up one of the 20 places in each.
                Keep(Global.chatSystemInfoList, info);
                Keep(Global.chatWorldInfoList, info);
                break;
            // The guarded case must stand before the plain one: at home the message is a notice,
            // elsewhere mHorseUI shows it.
            case (Channel.C_World, WorldType.WT_Center) when !SceneManager.Instance.IsAway:
                Message.Instance.sendNotice(info.Message);
                break;
            case (Channel.C_World, WorldType.WT_Center):
                UIManager.Instance.mHorseUI?.Show(info.Message);
                break;
            case (Channel.C_World, WorldType.WT_MessageBox):
                // The server may be about to close, so whoever fights reads it in passing, too.
                if (SceneManager.Instance.IsAway)
                    UIManager.Instance.mHorseUI?.Show(info.Message);
                TellAtHome(() => Message.Instance.TellNews(info.Message));
                break;
            case (Channel.C_Guild, _):
                Keep(Global.chatGuildInfoList, info);
                break;
            // In the private channel the same number is read as a PrivateType, so the pattern
            // leaves the type open and the guard casts it anew.
            case (Channel.C_Private, _) when (PrivateType)info.Type == PrivateType.PT_OtherOffline:
                Message.Instance.sendNotice("Player offline");
                break;
            case (Channel.C_Private, _):
                UGUI_MainUI.isChatHintEnable = true;
                Keep(Global.chatPrivateInfoList, info);
                break;
        }
    }

    private static void Keep(List<ChatInfo> messages, ChatInfo info)
    {
        // The oldest message is at index 0, so the 21st pushes out the first.
        if (messages.Count >= LongestChat)
            messages.RemoveAt(0);
        messages.Add(info);
    }
}
