using ClientCore;
using Engine;

namespace Game;

// What a unit does for others once a second.
public partial class ActorBase
{
    public virtual void onProcessSecond()
    {
    }

    protected IEnumerator<Wait?> onPassiveLight(Skill skill)
    {
        yield break;
    }
}
