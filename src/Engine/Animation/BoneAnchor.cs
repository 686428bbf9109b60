namespace Engine;

/// <summary>Keeps its object on a bone of the animated model above it, for what is held or worn.</summary>
public sealed class BoneAnchor : Component
{
    private Animator? animator;
    private SceneObject? figure;

    /// <summary>The name of the bone.</summary>
    public string Bone { get; set; } = "";

    protected internal override void OnEnable()
    {
        animator = Object.GetInParents<Animator>();
        figure = animator?.Object.GetInChildren<ModelRenderer>(withInactive: true)
            .FirstOrDefault(r => r.Model == animator.Model)?.Object ?? animator?.Object;
    }

    protected internal override void OnLateFrame()
    {
        if (animator.Exists() && figure.Exists())
            Object.WorldPose = animator.BonePose(Bone, Clock.Time).Within(figure.WorldPose);
    }
}
