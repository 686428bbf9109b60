using Engine;

namespace Game;

// What is known of the products before the window opens.
public partial class UGUI_VIPUI
{
    /// <summary>The products whose first purchase still brings its bonus, by product id.</summary>
    public static Dictionary<string, bool> productFirstPay => Now.FirstPay;

    /// <summary>The VIP level whose privileges the window shows first.</summary>
    public static int currentLevelIndex { get => Now.Level; set => Now.Level = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public readonly Dictionary<string, bool> FirstPay = [];
        public int Level = 1;
    }
}
