using Engine;

namespace Game;

/// <summary>The pictures of skills by the names in their rows, looked up once.</summary>
internal sealed class SkillPictures
{
    private readonly Dictionary<string, Picture?> found = [];

    public Picture? Find(string icon)
    {
        if (!found.TryGetValue(icon, out var picture))
            found[icon] = picture = UIManager.Instance.LoadSimpleImageFromResource($"SkillIcon/{icon}");
        return picture;
    }
}
