using ClientCore;
using Engine;

namespace Game;

/// <summary>The pictures of players and heroes.</summary>
public static partial class Global
{
    /// <summary>The path of a head icon that comes from an item; empty when no item has that id.</summary>
    public static string GetGiftHeadIcon(int headid) =>
        ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_HeadIcon, headid) is { ID: >= 0 } item ? $"Icon/{item.IconName}" : "";

    /// <summary>Shows a head icon: one that the player owns, else a hero's; 0 and −1 stand for the player's own.</summary>
    public static void SetHeadIcon(Image headimage, int headid, string resourceDirectory)
    {
        string path;
        if (playerExtraHeadIconInfo?.ExtraHeadIcons.Contains(headid) == true)
        {
            path = GetGiftHeadIcon(headid);
        }
        else
        {
            var hero = headid is 0 or -1 ? GameUpdate.Instance.getCurRoleInLocal() : headid;
            path = $"{resourceDirectory}/{cardTemplateSet.getCardTemplate(hero).HeadUrl}";
        }

        headimage.OverridePicture = UIManager.Instance.LoadSimpleImageFromResource(path);
        headimage.SetNativeSize();
    }

    /// <summary>A hero down to the waist; none for one who has no such picture.</summary>
    public static Picture? loadHalfBodySprite(string path)
    {
        if (path.Length == 0)
            return null;
        var picture = Runtime.Current.Single<Pictures>().Find("images/halfbody/" + path);
        if (picture is null && halfBodyBundle is null)
            Log.Error($"Can't load half body sprite {path}.");
        return picture;
    }
}
