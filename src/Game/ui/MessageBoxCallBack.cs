namespace Game;

/// <summary>The player's answer to a message box.</summary>
/// <param name="isSelect">Whether the check box is ticked.</param>
public delegate void MessageBoxCallBack(bool IsClickOk, bool isSelect);
