namespace Game;

/// <summary>Which buttons a message box has.</summary>
public enum eMessageBoxType
{
    MB_Unknown = -1,
    MB_OkWithSel = 0,
    MB_OkWithoutSel = 1,

    /// <summary>With a check box between the text and the buttons.</summary>
    MB_BothWithSel = 2,
    MB_BothWithoutSel = 3,

    /// <summary>Offers gold or stamina for diamonds.</summary>
    MB_addGoldNewStyle = 4,
    MB_Count = 5,
    MB_CancelWithoutSel = 6,
}
