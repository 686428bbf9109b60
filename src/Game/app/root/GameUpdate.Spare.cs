using System.Text;
using System.Text.RegularExpressions;
using ClientCore;

namespace Game;

// What happens without a consequence, and operations that nothing in the game calls. Patch scripts build on them.
public sealed partial class GameUpdate
{
    /// <summary>Once in every frame.</summary>
    public void OpenNewDungeonGroup()
    {
    }

    /// <summary>Ends the tutorial that runs.</summary>
    public void clearGuide() => Get<GuideStepBase>()?.Destroy();

    /// <summary>Enciphers data in place, as requests are.</summary>
    public void encode(byte[] data, byte[] key) => ConnectorFrames.encode(data, Encoding.Latin1.GetString(key));

    /// <summary>Asks a player whose VIP level is too low for something whether they want to top up.</summary>
    public void showUpgradeVipNotice() =>
        Ask("Your VIP level is too low. Do you want to top up now?", eMessageBoxType.MB_BothWithoutSel, OK_BuyVip);

    /// <summary>Makes the digits of a text large and yellow.</summary>
    public string GetNumberColored(string str) => Regex.Replace(str, "[0-9]", "<color=#ffff00><size=60> $0 </size></color>");

    private static void OK_BuyVip(bool IsClickOk, bool isSelect)
    {
        if (IsClickOk)
            UIManager.Instance.OpenUIAsync("VIPUI");
    }

    [Hears]
    private void onRecvProtocol(CS2CProtocol protocol, byte[] data)
    {
    }

    [Hears]
    private void onNotifyBuyResCrit(ResShop.Type type, bool isCrit, int value)
    {
    }

    [Hears]
    private void OnNotifyNewMoudleOpened(List<string> newActions)
    {
    }

    private void onShowLoginRewardPage(string name, List<TextProtocolData> dataList)
    {
    }
}
