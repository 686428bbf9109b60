using Engine;

namespace Game;

public partial class UGUI_ItemDetailUI
{
    /// <summary>The page that the window opens with.</summary>
    public static int defaultSubIndex { get => Now.SubIndex; set => Now.SubIndex = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public int SubIndex;
    }
}
