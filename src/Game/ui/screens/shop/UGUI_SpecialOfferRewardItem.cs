using Engine;

namespace Game;

/// <summary>A pack of a sale, with its old price and the new one.</summary>
public sealed class UGUI_SpecialOfferRewardItem : Component
{
    public UGUI_BaseRewardTipsGrid item = null!;
    public Label origin = null!;
    public Label discount = null!;
    public Button button = null!;
    public Label buttonText = null!;
    public SceneObject soldOut = null!;

    /// <summary>What the server is told when the pack is bought.</summary>
    public string JsonString { get; private set; } = "";

    /// <summary>In diamonds.</summary>
    public int Price { get; private set; }

    /// <summary>For this player, or because the server has no more of it.</summary>
    public static bool IsSoldOut(Json pack) => pack["BuyMax"].Int <= pack["Bought"].Int || pack["Total"] is { Exists: true, Int: 0 };

    /// <param name="offer">Its number, and the pack.</param>
    public void Attach(Json offer)
    {
        var pack = offer[1];
        (JsonString, Price) = (Json.Object(("Index", offer[0].Int)).ToString(), pack["Discount"].Int);
        (origin.Text, discount.Text) = ($"{pack["Price"].Int:N0}", $"{Price:N0}");
        var rewards = UIManager.Instance.ParseRewards(pack["Rewards"]);
        item.SetActive(rewards.Count > 0);
        if (rewards.Count > 0)
            item.Attach(rewards[0]);
        var isSoldOut = IsSoldOut(pack);
        soldOut.SetActive(isSoldOut);
        button.IsInteractable = !isSoldOut;
        buttonText.Text = isSoldOut ? "Purchase" : $"Purchase {pack["BuyMax"].Int - pack["Bought"].Int}/{pack["BuyMax"].Int}";
    }
}
