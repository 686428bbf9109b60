using Engine;

namespace Game;

// What the window opens with.
public partial class UGUI_ActivityUI
{
    /// <summary>The activity to open first; −1 for whichever comes first, 0 for the exchange codes.</summary>
    public static int expectSelectActivityID { get => Now.Expected; set => Now.Expected = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public int Expected = -1;
    }
}
