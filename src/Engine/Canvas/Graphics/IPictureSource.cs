namespace Engine;

/// <summary>Knows the pictures of the packages.</summary>
public interface IPictureSource
{
    /// <summary>The picture at a path, or none.</summary>
    Picture? FindPicture(string path);
}
