/*
 * Shows one head in the choice of icons and marks it if it is the current one. It keeps the id so
 * that the page can read it back after a press.
 */
using Engine;

namespace Game;

/// <summary>A head that can stand for a guild.</summary>
public sealed class UGUI_Guild_GuildIconTipsGrid : Component
{
    public Image mGuildIconImage = null!;
    public SceneObject mCheckStateObj = null!;

    private int mCardID;

    public void Attach(int theIconID, bool theCheckState)
    {
        mCardID = theIconID;
        mGuildIconImage.ShowHead(theIconID);
        SetCheckState(theCheckState);
    }

    public void SetCheckState(bool theCheckState) => mCheckStateObj.SetActive(theCheckState);

    public int GetIconID() => mCardID;
}
