using Engine;

namespace Game;

/// <summary>Shows how a server is doing.</summary>
public sealed partial class UGUI_SvrStatus : Component
{
    public Image mServerImage = null!;

    /// <summary>For a new server, one that is open, and one that is closed.</summary>
    public Picture[] mServerSprs = [];

    /// <summary>Says the same in a word, where there is room for it.</summary>
    public Label? mServerText;

    /// <summary>A state that nobody knows changes nothing.</summary>
    public void setStatus(int status)
    {
        var (picture, word) = (Status)status switch
        {
            Status.S_Maintain => (2, "Maintenance"),
            Status.S_Normal => (1, "Open"),
            Status.S_Hot => (1, "Popular"),
            Status.S_New => (0, "New"),
            Status.S_Commend => (1, "Recommended"),
            Status.S_Busy => (1, "Busy"),
            _ => (-1, ""),
        };
        mServerImage.IsEnabled = true;
        if (picture >= 0)
            mServerImage.Picture = mServerSprs[picture];
        mServerImage.SetNativeSize();
        if (picture >= 0 && mServerText is not null)
            mServerText.Text = word;
    }
}
