namespace Engine;

/// <summary>A tween between two values of one kind.</summary>
public abstract class ValueTween<T> : Tween where T : struct
{
    /// <summary>The value at the start.</summary>
    public T from { get; set; }

    /// <summary>The value at the end.</summary>
    public T to { get; set; }

    /// <summary>The value that the target has now.</summary>
    protected abstract T Current { get; set; }

    /// <summary>Starts a movement from the present value, reusing the object's tween of this kind.</summary>
    protected static TTween Begin<TTween>(SceneObject obj, float duration, T to) where TTween : ValueTween<T>, new()
    {
        var tween = Begin<TTween>(obj, duration);
        tween.from = tween.Current;
        tween.to = to;
        tween.SkipIfTimeless();
        return tween;
    }

    /// <summary>The value at a share of the way.</summary>
    protected abstract T Between(float factor);

    protected override void OnUpdate(float factor, bool isFinished) => Current = Between(factor);
}
