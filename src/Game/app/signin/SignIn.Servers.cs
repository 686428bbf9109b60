using System.Globalization;
using ClientCore;
using Engine;
using static Game.UGUI_LoginUI.LoginStatus;

namespace Game;

// Which server the player goes to.
public sealed partial class SignIn
{
    private const int ServersInGroup = 10;

    private int? chosen;

    /// <summary>The server that the player was on last; none before the first time.</summary>
    public static int? LastServer
    {
        get
        {
            var text = PlayerFile.ReadAt(ServerSelect)?.Replace("\r", "") ?? "";
            if (int.TryParse(text, CultureInfo.InvariantCulture, out var id))
                return id;
            if (text.Length > 0)
                Log.Error($"The last server \"{text}\" is no number.");
            return null;
        }
        private set => PlayerFile.WriteAt(ServerSelect, value!.Value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>The server to enter: the chosen one, else the last one, else the first of the list; none while the list is empty.</summary>
    public ServerInfo? Server =>
        Global.svrList.FindLast(s => s.mServerID == (chosen ?? LastServer)) ?? Global.svrList.FirstOrDefault();

    private static string ServerSelect => Utils.GetDocumentPath() + "ServerSelect.txt";

    /// <summary>The name of a server as players read it, as in "007-Dawn".</summary>
    public static string NameOf(ServerInfo? server) =>
        string.Create(CultureInfo.InvariantCulture, $"{server?.mServerAreaID ?? 0:000}-{server?.mServerName}");

    /// <summary>The tab that a server is listed under.</summary>
    public static int GroupOf(ServerInfo server) => (server.mServerAreaID - 1) / ServersInGroup;

    public static string NameOfGroup(int group) =>
        string.Create(CultureInfo.InvariantCulture, $"Android {group * ServersInGroup + 1:000}-{(group + 1) * ServersInGroup:000}");

    public void Choose(int server)
    {
        chosen = server;
        Enter(LS_ShowCurServer);
    }
}
