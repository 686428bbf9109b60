using Engine;

namespace Game;

/// <summary>Marks a unit for a while.</summary>
public sealed class JackalFlash : SkillBase
{
    public void setEffect(float fTime) => Run(Wear(fTime));

    private IEnumerator<Wait?> Wear(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Destroy();
    }
}
