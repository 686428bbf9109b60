using Engine;

namespace Game;

/// <summary>Lets a colour of its renderer fade in and out.</summary>
public sealed class AlphaAnimation : EffectBase
{
    public bool loop = true;

    /// <summary>The colour of the look; none for the one that tints everything.</summary>
    public string colorName = "";

    /// <summary>Times and the opacities that are reached then, in turn: 0,0,0.5,1 fades in within half a second.</summary>
    public float[] alphas = [];

    private float m_elaspe;
    private Renderer? renderer;

    private float Length => alphas.Length < 4 ? 0 : alphas[^2];

    public override void Reset()
    {
        m_elaspe = 0;
        if (m_bEffected)
            IsEnabled = true;
    }

    protected override void OnStart()
    {
        renderer = Get<Renderer>();
        m_bEffected = Length > 0 && renderer is not null && (colorName.Length == 0 || renderer.Look.Colors.ContainsKey(colorName));
        IsEnabled = m_bEffected;
        if (m_bEffected)
            Show(alphas[1]);
    }

    protected override void OnFrame()
    {
        m_elaspe += Clock.Delta;
        if (m_elaspe >= Length && loop)
            m_elaspe %= Length;
        Show(AlphaAt(m_elaspe));
        if (m_elaspe >= Length)
            IsEnabled = false;
    }

    private float AlphaAt(float time)
    {
        for (var i = 2; i < alphas.Length - 1; i += 2)
        {
            if (time < alphas[i])
                return float.Lerp(alphas[i - 1], alphas[i + 1], Math.Clamp((time - alphas[i - 2]) / (alphas[i] - alphas[i - 2]), 0, 1));
        }

        return alphas[^1];
    }

    private void Show(float alpha)
    {
        var look = renderer!.Look;
        if (colorName.Length == 0)
            look.Color = look.Color.WithAlpha(alpha);
        else
            look.Colors[colorName] = look.Colors[colorName].WithAlpha(alpha);
    }
}
