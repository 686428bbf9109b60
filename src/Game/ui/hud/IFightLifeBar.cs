using Engine;

namespace Game;

/// <summary>The life bar over one unit.</summary>
public interface IFightLifeBar
{
    SceneObject Object { get; }

    void setLifeBar(int nLife, int nMaxLife);
}
