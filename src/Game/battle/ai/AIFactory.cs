using Engine;

namespace Game;

/// <summary>Gives units the behaviour that their kind of battle asks for.</summary>
public sealed class AIFactory
{
    public static AIFactory Instance => Runtime.Current.Single<AIFactory>();

    public void AddAIScript(SceneObject obj, string aiName, ActorBase actor)
    {
    }
}
