/*
 * Moves the texture window of a particle effect over a grid of cells. OnStart shrinks the window
 * to one cell, and OnFrame steps on by the play time and lifetime of the effect. With a single
 * cell or no effect, it stays idle.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Leads the pieces of an effect through the cells of a picture, row by row from the top left, once in their life.</summary>
public sealed class ParticleSheetAnimation : Component
{
    /// <summary>
    /// Both counts must be at least 1, as they serve as divisors.
    /// </summary>
    public int tileX = 1;
    public int tileY = 1;
    public float startEmitTime;

    private ParticleEffect? m_particleSystem;
    private bool m_bEmitted;
    private float m_elaspe;
    private int cell;

    private int Cells => tileX * tileY;

    protected override void OnStart()
    {
        m_particleSystem = tileX > 1 || tileY > 1 ? Get<ParticleEffect>() : null;
        if (m_particleSystem is null)
            return;
        m_particleSystem.Look.TextureScale = new Vector2(1f / tileX, 1f / tileY);
        m_elaspe = m_particleSystem.PlayTime;
    }

    protected override void OnFrame()
    {
        if (m_particleSystem is not { } effect)
            return;
        var time = effect.PlayTime;
        if (!m_bEmitted && time >= startEmitTime)
        {
            m_bEmitted = true;
            m_elaspe = MathF.Max(m_elaspe, time - startEmitTime);
            Show();
        }

        if (time > startEmitTime + effect.Lifetime && time <= effect.Duration)
        {
            m_bEmitted = false;
            m_elaspe = 0;
            return;
        }

        if (!m_bEmitted)
            return;
        m_elaspe += Clock.Delta;
        var secondsPerCell = effect.Lifetime / Cells;
        if (m_elaspe < secondsPerCell)
            return;
        // The surplus stays, so a long frame is made up for in later ones, one cell at a time.
        m_elaspe -= secondsPerCell;
        cell = (cell + 1) % Cells;
        Show();
    }

    /// <summary>
    /// The offset counts rows from the bottom: with 4 by 2 tiles, cell 0 gives (0, 0.5) and cell 5
    /// gives (0.25, 0).
    /// </summary>
    private void Show() =>
        m_particleSystem!.Look.TextureOffset = new Vector2((float)(cell % tileX) / tileX, (float)(tileY - 1 - cell / tileX) / tileY);
}
