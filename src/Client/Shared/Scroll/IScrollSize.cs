namespace Tarvo.Interface;

/// <summary>A data item with a length of its own. If the first item of a list has one, all must.</summary>
public interface IScrollSize
{
    float ScrollSize { get; }
}
