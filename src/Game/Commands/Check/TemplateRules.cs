/*
 * Builds each template in a fixed order and yields a line for every fault. Build collects the
 * labels without a text, and a listener adds the errors logged meanwhile. As an iterator it does
 * its work while the caller enumerates.
 */
namespace Brindlemoor.Game;

/// <summary>Builds every template once. Its labels must find their texts, and nothing may be logged as an error meanwhile.</summary>
static class TemplateRules
{
    public static IEnumerable<string> FindFaults()
    {
        foreach (var path in Templates.Paths.Order(StringComparer.Ordinal))
        {
            var faults = new List<string>();
            // The listener is disposed before anything is yielded, so it doesn't hear what the
            // caller logs between two faults.
            using (Log.Listen(line =>
            {
                if (line.Level >= LogLevel.Error) faults.Add(line.Text);
            })) faults.AddRange(Build(path));
            foreach (var fault in faults) yield return $"Template {path}: {fault.Split('\n')[0]}";
        }
    }

    static List<string> Build(string path)
    {
        try
        {
            var labels = Templates.Find(path)!.Sample.GetAllInChildren<LocalisedLabel>(true);
            return [.. labels.Where(label => label.Key != "" && !Localisation.Has(label.Key)).Select(label => $"there is no text {label.Key}")];
        }
        catch (Exception error)
        {
            return [$"it can't be built: {error.Message}"];
        }
    }
}
