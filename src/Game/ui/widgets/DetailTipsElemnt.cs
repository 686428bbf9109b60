using Engine;

namespace Game;

/// <summary>Holds the texts of a line of details for the window that fills it.</summary>
public sealed class DetailTipsElemnt : Component
{
    public Label? mValueTile;
    public Label? mValue;
    public Label? mRefineSucMacType;
    public Label? mOldValue;
    public Label? mNewValue;
    public Label? mAddValue;
}
