/*
 * Tells Chinese and its two scripts from Other, which is zero and so the default value.
 */
namespace Engine;

public enum Language { Other, Chinese, SimplifiedChinese, TraditionalChinese }
