/*
 * Takes in the player record that the server sends and sets up the signed-in state from it.
 * onGetPlayer stores the record in Global.player, refreshes what depends on it and asks for
 * further lists, whose answers arrive in other handlers. At the end it tells NtModule of the
 * sign-in through Report and sends unconfirmed orders; Global.sendInfoToNtModule keeps that last
 * part from running again while it stays set.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

public sealed partial class GameUpdate
{
    /// <summary>The head icon to show for the player.</summary>
    public int getCurRoleInLocal() => Global.player is { HeadIconID: > 0 } player ? player.HeadIconID : Global.GameDefaultPlayerHeadIconID;

    [Hears]
    private void onGetPlayer(Player player)
    {
        // Comes first, since getCurRoleInLocal below reads the head icon from Global.player.
        Global.player = player;
        LoadCardHalidomEffectSettings();
        SystemsOnOff.Instance.SetEntryLevel(player.Level);
        // ShowTeamUpgradeUI opens its window only while preTeamGrade is below the player's level,
        // so equal values keep a sign-in at level 30 from being shown as a level gained.
        UGUI_TeamUpgradeUI.preTeamGrade = UGUI_TeamUpgradeUI.readGrade = player.Level;
        UIManager.Instance.getUI("MainUI")?.Object.Send("setHeadIcon", getCurRoleInLocal());
        ClientData.ClearDataOnLogout();
        ClientData.UpdateAll();
        Global.vesmarSearchTechnologies.Clear();
        // onGetVesmarSearchTechnologies appends to these lists, so without emptying them a
        // repeated answer would list a technology twice.
        Global.vesmarSearchTechnologiesByType.Clear();
        Global.specialEquipmentHandBooks.Clear();
        if (Client is { } client)
        {
            client.getActivityInfo(EventID.FirstTopUp);
            client.getVesmarSearchTechnologies();
            client.getSpecialEquipmentHandbook();
        }

        if (Global.sendInfoToNtModule)
            return;
        Global.sendInfoToNtModule = true;
        if (!Global.isPlayerCreated)
            Report("PlayerCreated", player);
        Report("PlayerLogin", player);
        sendOrders();
    }

    [Hears]
    private void onSendExtraHeadIconInfo(Player.ExtraHeadIconInfo info) => Global.playerExtraHeadIconInfo = info;

    /// <summary>Tells the program around the game how far the player is.</summary>
    private void Report(string type, Player player) => NtModule?.updateInfo(Json.Object(
        ("Type", type),
        ("ServerName", Global.curSvrInfo?.mServerName ?? ""),
        ("ServerID", Text(Global.curSvrInfo?.mServerID ?? 0)),
        ("Account", Global.Account),
        ("UUID", player.UUID),
        ("Name", player.Name),
        ("Level", Text(player.Level)),
        ("VipLevel", Text(player.VipLevel))).ToString());

    /// <summary>Sends purchases again that the server has not confirmed.</summary>
    partial void sendOrders();

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
