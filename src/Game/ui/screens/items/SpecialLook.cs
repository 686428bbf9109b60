using ClientCore;
using Engine;

namespace Game;

/// <summary>How the pieces look that belong to one hero each.</summary>
internal static class SpecialLook
{
    public static string IconOf(int itemID) => $"Icon/sq_{itemID}";

    public static string FrameOf(int quality) => $"Icon/box_quality_{SpecialEquipmentSystem.GetSEQualityBorderNamePrefix(quality)}";

    /// <summary>Shows the stars that a piece has, and holes for those to come.</summary>
    public static void ShowStars(Layout grid, SceneObject star, SceneObject hole, int stars, int most)
    {
        star.SetActive(false);
        hole.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(grid);
        for (var i = 0; i < most; i++)
            UIManager.Instance.AddChildElementByTemplete(i < stars ? star : hole, "star");
    }

    /// <summary>Shows whose piece it is.</summary>
    /// <param name="missing">What is said of a hero whom the player doesn't have.</param>
    public static void ShowHero(int cardID, Image icon, Label name, Label state, string missing)
    {
        var look = HeroLook.Of(CardTemplateSet.Instance.getCardTemplate(cardID));
        icon.Show(look.Head);
        name.Text = look.Name;
        state.Text = ClientData.CardsData.GetCardByID(cardID) is null ? missing : "";
    }
}
