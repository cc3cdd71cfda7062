namespace Tamsorel.Core;

/// <summary>Amounts as short texts.</summary>
public static class NumFmt;
