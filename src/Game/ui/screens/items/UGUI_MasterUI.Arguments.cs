using ClientCore;
using Engine;

namespace Game;

public partial class UGUI_MasterUI
{
    /// <summary>The page that the window opens with.</summary>
    public static int Index { get => Now.Page; set => Now.Page = value; }

    /// <summary>The hero whose equipment is looked at.</summary>
    public static Card? card { get => Now.Hero; set => Now.Hero = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public int Page;
        public Card? Hero;
    }
}
