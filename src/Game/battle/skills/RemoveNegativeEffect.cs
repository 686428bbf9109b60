using Engine;

namespace Game;

/// <summary>Takes all ills from its unit.</summary>
public sealed class RemoveNegativeEffect : Component
{
    public void DoRemove()
    {
        foreach (var state in Object.GetAll<StateBase>().Where(static s => s.IsDebuffState).ToList())
            state.onStateEnd();
    }
}
