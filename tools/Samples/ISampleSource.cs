namespace Tarvo.Kit;

/// <summary>Lists what the gallery can draw: a line <c>Samples.Add("gem-confirm", () => …)</c> for each.</summary>
public interface ISampleSource
{
    void AddSamples();
}
