namespace Engine;

/// <summary>A tie that a template makes: when a component raises an event, an operation of another one is called.</summary>
internal sealed class Wire
{
    private readonly WirePlan plan;
    private readonly Component source;
    private readonly Component target;

    public Wire(WirePlan plan, Component source, Component target)
    {
        this.plan = plan;
        this.source = source;
        this.target = target;
        if (!source.Object.IsTemplate)
            plan.Attach(source, target);
    }

    /// <summary>The same tie between the copies that are being made; what is not copied keeps its part in it.</summary>
    public Wire CopyFor() => new(plan, source.Copy ?? source, target.Copy ?? target);
}
