namespace Engine;

/// <summary>A place of a film. Its shots see it through eyes of their own, under its sky.</summary>
public sealed class FilmScene : Component
{
    /// <summary>None for plain light.</summary>
    public Sky? Sky { get; set; }

    protected internal override void OnCreate()
    {
        foreach (var camera in Object.GetInChildren<Camera>(withInactive: true))
        {
            // Maps bring the one through which they are played on.
            if (camera.Get<Eye>() is null)
                camera.IsEnabled = false;
            else
                camera.Sky = Sky;
        }
    }
}
