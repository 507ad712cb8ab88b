namespace Tarvo.Interface;

/// <summary>A tag that a link ability requires, and how many carriers it needs.</summary>
public interface ILinkRequiredTag
{
    string TagCode { get; }
    int RequireNum { get; }

    /// <summary>Whether carriers are counted by distinct person.</summary>
    bool IsCountPersonNameDistinct { get; }
}
