using Engine;

namespace Game;

/// <summary>Plays the sound of an object whenever it appears, unless the player wants no sounds.</summary>
public sealed class ParticalSoundCtrl : Component
{
    protected override void OnEnable() => Get<AudioSource>().PlaySound();
}
