using Engine;

namespace Game;

/// <summary>Tints the unit.</summary>
public class changeColorState : StateBase
{
    public void setState(Color color, float fTime)
    {
    }
}
