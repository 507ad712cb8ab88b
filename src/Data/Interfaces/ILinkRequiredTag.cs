namespace Tarvo.Interface;

/// <summary>A tag that a link ability requires, and how many carriers of it.</summary>
public interface ILinkRequiredTag
{
    string TagCode { get; }
    int RequireNum { get; }

    /// <summary>Whether carriers with the same person's name count only once.</summary>
    bool IsCountPersonNameDistinct { get; }
}
