namespace Tarvo.Model;

/// <summary>The server's rules, as the last login told them.</summary>
public sealed class ApplicationConfigModel
{
    public ApplicationConfigDTO Config { get; private set; } = new();

    public void SetConfig(ApplicationConfigDTO config) => Config = config;
}
