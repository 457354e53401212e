import { BlockList, isIPv4, isIPv6 } from 'node:net'

function subnets(family: 'ipv4' | 'ipv6', list: string[]): (address: string) => boolean {
  const block = new BlockList()
  for (const [network = '', prefix] of list.map((subnet) => subnet.split('/'))) {
    block.addSubnet(network, Number(prefix), family)
  }
  return (address) => block.check(address, family)
}

const isInnerV4 = subnets('ipv4', [
  '0.0.0.0/8',
  '10.0.0.0/8',
  '100.64.0.0/10',
  '127.0.0.0/8',
  '169.254.0.0/16',
  '172.16.0.0/12',
  '192.0.0.0/24',
  '192.168.0.0/16',
  '198.18.0.0/15',
  '224.0.0.0/3',
])
const isGlobalV6 = subnets('ipv6', ['2000::/3'])
/** These carry an IPv4 address inside, which may be an inner one. */
const isTunnelV6 = subnets('ipv6', ['2001::/32', '2002::/16'])

/** Whether an IP address lies on the open internet. */
export function isPublicAddress(address: string): boolean {
  if (isIPv4(address)) return !isInnerV4(address)
  return isIPv6(address) && isGlobalV6(address) && !isTunnelV6(address)
}
