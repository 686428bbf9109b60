using Engine;

namespace Game;

public partial class UGUI_SpecialItemUI
{
    /// <summary>The piece that the window opens with.</summary>
    public static int curSelectItemID { get => Now.Item; set => Now.Item = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public int Item;
    }
}
