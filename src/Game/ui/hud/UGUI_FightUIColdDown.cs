using Engine;

namespace Game;

/// <summary>Counts down over a button or a head.</summary>
public sealed class UGUI_FightUIColdDown : Component
{
    public Image mSprite = null!;
    public Label? mCdLabel;
}
