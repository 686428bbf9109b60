/*
 * Builds a component of the given type and sets the fields that the line's attributes name.
 * Mistakes are gathered, not thrown one by one, so a single error lists them together.
 */
namespace Engine;

/// <summary>Reads a line that names a component class: its attributes fill the fields of those names.</summary>
internal static class ClassReader
{
    public static void Read(Kinds kinds, Type type, SceneObject obj, Node line)
    {
        var component = (Component)Activator.CreateInstance(type, true)!;
        var mistakes = new List<string>();
        foreach (var (key, text) in line.Attributes)
        {
            // These attributes name no fields, so they are neither set nor reported as mistakes.
            if (key is "bind" or "on" || key.StartsWith("on.", StringComparison.Ordinal))
                continue;
            if (Fields.Find(type, key) is not { } field)
            {
                mistakes.Add($"{type.Name} has no field {key}");
                continue;
            }

            if (field.IsInitOnly)
            {
                mistakes.Add($"{key} of {type.Name} is read-only");
                continue;
            }

            try
            {
                field.SetValue(component, FieldText.Parse(kinds, obj.Runtime, field.FieldType, text));
                // From now on copies carry this field, even a private one without a public
                // property.
                CopyPlan.Keep(field);
            }
            catch (FormatException e)
            {
                mistakes.Add($"{key} is \"{text}\", {e.Message}");
            }
        }

        // Added before the error is thrown, so the object has the component with the fields that
        // could be read.
        obj.Add(component);
        if (mistakes.Count > 0)
            throw line.Error(string.Join("; ", mistakes));
    }
}
