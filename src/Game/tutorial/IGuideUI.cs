namespace Game;

/// <summary>Shows the player what to press next.</summary>
public interface IGuideUI
{
    /// <summary>Lights up one button of a window and darkens the rest.</summary>
    /// <param name="tipsIsLeft">The words stand to the left of the button.</param>
    /// <param name="arrowAngle">In degrees.</param>
    /// <param name="useGirl">The guide herself says it.</param>
    /// <param name="canSkip">The player may do without.</param>
    void SetLightButton(
        string UIBaseName, string Buttonname, bool tipsIsLeft, string tips, float arrowAngle, float distanceArrowFromButton,
        bool PositionNoChange, bool noMask, bool useGirl, bool canSkip);

    void ClearAll();

    /// <summary>Forgets what was to follow the words that are shown.</summary>
    void ClearCallback();
}
