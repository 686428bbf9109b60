using Engine;

namespace Game;

public partial class UGUI_ItemBagUI
{
    /// <summary>The window leads back to the main team, otherwise to the details of a piece.</summary>
    public static bool isOpenFromFormation { get => Now.IsFromTeam; set => Now.IsFromTeam = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool IsFromTeam = true;
    }
}
