namespace Parvel.Runtime;

/// <summary>A tree of elements, or the description of a painted frame, is not what an operation needs.</summary>
public sealed class ConstraintContractException(string message, Exception? cause = null) : Exception(message, cause);
