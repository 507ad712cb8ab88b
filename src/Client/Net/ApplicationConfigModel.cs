namespace Tarvo.Model;

/// <summary>The server's game rules, as of the last login.</summary>
public sealed class ApplicationConfigModel
{
    public ApplicationConfigDTO Config { get; private set; } = new();

    public void SetConfig(ApplicationConfigDTO config) => Config = config;
}
