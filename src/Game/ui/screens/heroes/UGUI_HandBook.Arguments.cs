using ClientCore;
using Engine;

namespace Game;

// What the collection shows when it opens.
public partial class UGUI_HandBook
{
    public static Handbook? m_HandbookInfo { get => Now.Handbook; set => Now.Handbook = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public Handbook? Handbook;

        public Arguments() => GameUpdate.Instance.SignedOut += () => Handbook = null;
    }
}
