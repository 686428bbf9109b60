using Engine;

namespace Game;

/// <summary>What honour buys, and what the points of the season open.</summary>
public sealed class UGUI_PvPShopUI : LobbyPage
{
    public UGUI_Arena_ExchangeShopPage mShop = null!;
    public Label mBattlePointLabel = null!;

    public void OpenWindow()
    {
        Appear();
        mBattlePointLabel.Text = $"Battle Points: {Global.player?.PvPSeasonPoint:N0}";
        mShop.Open();
    }

    public void CloseWindow() => Choice.Appear();
}
