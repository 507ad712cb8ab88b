namespace Tarvo.Interface;

/// <summary>A tag that a source of a link ability carries.</summary>
public interface ILinkTag
{
    string Code { get; }
    bool IsPersonName { get; }
}
