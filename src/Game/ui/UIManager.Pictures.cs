using ClientCore;
using Engine;

namespace Game;

public sealed partial class UIManager
{
    /// <summary>The picture at a path, or none with an error in the log.</summary>
    /// <param name="isDirectLoad">Without effect: all pictures are found alike.</param>
    /// <param name="isLoadExtraHead">Leaves <paramref name="extraHeadid"/> out of account.</param>
    /// <param name="extraHeadid">A head icon: one that comes from an item goes before the path.</param>
    public Picture? LoadSimpleImageFromResource(string pathName, bool isDirectLoad = false, bool isLoadExtraHead = false, int extraHeadid = -1)
    {
        if (extraHeadid != -1 && !isLoadExtraHead && Global.GetGiftHeadIcon(extraHeadid) is { Length: > 0 } gift)
            pathName = gift;
        var picture = runtime.Single<Pictures>().Find(pathName);
        if (picture is null)
            Log.Error($"**** error path: {pathName} !!!!!!!****");
        return picture;
    }

    /// <summary>The head that a player shows.</summary>
    public Picture? GetHeadSprite(int headID, string ResourceDirectory)
    {
        if (headID < 1)
            headID = Global.GameDefaultPlayerHeadIconID;
        return LoadSimpleImageFromResource($"{ResourceDirectory}/{headID}", extraHeadid: headID);
    }

    /// <summary>The head of a hero.</summary>
    public Picture? GetHeadSpriteByID(int cardID, string ResourceDirectory)
    {
        var head = CardTemplateSet.Instance.getCardTemplate(cardID).HeadUrl;
        return head.Length == 0 ? null
            : LoadSimpleImageFromResource($"{ResourceDirectory}/{head}", extraHeadid: int.TryParse(head, out var id) ? id : -1);
    }

    /// <summary>The head of a hero who stands for a player; that of new players where it isn't known.</summary>
    internal Picture? GetHeadOrDefault(int cardID) =>
        GetHeadSpriteByID(cardID, Global.HeroIconResourceDirectoryPrefix) ?? GetHeadSprite(0, Global.HeroIconResourceDirectoryPrefix);

    public Picture? GetDungeonGroupIconSprite(string theIconPathName) =>
        LoadSimpleImageFromResource($"{Global.HeroIconResourceDirectoryPrefix}/{theIconPathName}");

    /// <summary>Takes the colour out of a picture that stands for what can't be used.</summary>
    public void FadeImageColor(Graphic? image) => SetLook(image, Looks.Grey);

    public void ReductionImageColor(Graphic? image) => SetLook(image, null);

    /// <inheritdoc cref="FadeImageColor"/>
    public void FadeTextColor(Graphic? text) => SetLook(text, Looks.Grey);

    public void ReductionTextColor(Graphic? text) => SetLook(text, null);

    /// <summary>Makes a picture as wide as it is when it fills the height of the screen.</summary>
    public void ImageWidthOrHeightPreserveAspect(Image? image, bool byHeightRatio)
    {
        if (byHeightRatio && image?.ShownPicture is { } picture)
            image.Rect.Width = picture.Width * Screen.CanvasHeight / picture.Height;
    }

    private static void SetLook(Graphic? graphic, string? look)
    {
        if (graphic is null)
            Log.Error("image is NULL!");
        else
            graphic.Look = look;
    }
}
