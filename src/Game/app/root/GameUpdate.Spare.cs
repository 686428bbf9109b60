using System.Text;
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
