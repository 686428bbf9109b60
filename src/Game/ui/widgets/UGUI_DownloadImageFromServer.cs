using Engine;

namespace Game;

/// <summary>Fills images of a screen with pictures from the web.</summary>
public sealed class UGUI_DownloadImageFromServer : Component
{
    /// <summary>Makes the images as large as their pictures.</summary>
    public bool needSetNativeSize;

    private readonly Dictionary<Image, string> asked = [];

    /// <summary>Shows the picture at an address as soon as it is there.</summary>
    /// <param name="defaultTexture">Shown when there is no address or no picture.</param>
    public void DownloadImage(Image? Image, string rul, Picture? defaultTexture = null)
    {
        if (Image is null)
        {
            Log.Error("null image  when DownloadImage");
            return;
        }

        asked[Image] = rul;
        if (rul.Length == 0)
            Show(Image, defaultTexture);
        else
            Runtime.Single<WebPictures>().Load(rul, Take);

        // The image may be gone by then, or wait for another picture.
        void Take(Picture? picture)
        {
            if (Image.Exists() && asked[Image] == rul && (picture ?? defaultTexture) is { } shown)
                Show(Image, shown);
        }
    }

    private void Show(Image image, Picture? picture)
    {
        image.Picture = picture;
        if (needSetNativeSize)
            image.SetNativeSize();
    }
}
