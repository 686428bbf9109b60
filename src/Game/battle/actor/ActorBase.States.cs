using Engine;

namespace Game;

// The icons of the unit's states, and how they are taken away together.
public partial class ActorBase
{
    public void addBuffToList(int nSkillID, float fTime, bool bOverLap, bool showCD)
    {
    }

    public void addDeBuffToList(int nSkillID, float fTime, bool bOverLap, bool showCD)
    {
    }

    public int GetBuffListCount(int nSkillID) => 0;

    public void addBuffNoTime(int nSkillID, int nNum)
    {
    }

    public void addBuffNoTime(string iconUrl, int nNum)
    {
    }

    public void removeBuffNoTime(int nSkillID)
    {
    }

    public void removeBuffNoTime(string iconUrl)
    {
    }

    public void addDebuffNoTime(int nSkillID, int nNum)
    {
    }

    public void removeDebuffNoTime(int nSkillID)
    {
    }

    public void addBuffLevel(int nSkillID, float fTime, int levelNum)
    {
    }

    public void removeBuffLevel(int nSkillID)
    {
    }

    public void addDebuffLevel(int nSkillID, float fTime, int levelNum)
    {
    }

    public void removeDebuffByKey(string szUrl, int nIdx)
    {
    }

    public void removeAllBuffState()
    {
    }

    public void removeAllDebuffState()
    {
    }

    /// <summary>Shows that the unit is immune to states.</summary>
    public virtual SceneObject? ShowBuffBKB(float fTime, SceneObject? target, bool destoryObj) => null;
}
